import { Checkbox } from "ov-components/Checkbox";
import type { StylesObject } from "ov-components/utils/prefixStyles";

interface PartialCheckboxProps {
  checked: boolean;
  style?: StylesObject;
}

/**
 * A checkbox which shows that some members of a group are chosen. It ignores taps, since the control in front of it
 * handles them.
 */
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
