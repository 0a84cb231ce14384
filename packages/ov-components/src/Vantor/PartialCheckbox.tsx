import { Checkbox } from "ov-components/Checkbox";
import type { StylesObject } from "ov-components/utils/prefixStyles";

interface PartialCheckboxProps {
  checked: boolean;
  style?: StylesObject;
}

/** Marks a group of which some members are chosen. A picture only: what is tapped lies in front of it. */
export function PartialCheckbox({ checked, style }: PartialCheckboxProps) {
  return (
    <Checkbox
      data-component-name="PartialCheckbox"
      aria-hidden
      tabIndex={undefined}
      checked={checked}
      indeterminate
      style={style}
    />
  );
}
