import { Checkbox } from "ov-components/Checkbox";
import type { StylesObject } from "ov-components/utils/prefixStyles";

interface PartialCheckboxProps {
  checked: boolean;
  style?: StylesObject;
}

/** Shows that some members of a group are chosen. It can't be tapped itself: the control for taps lies in front of it. */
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
