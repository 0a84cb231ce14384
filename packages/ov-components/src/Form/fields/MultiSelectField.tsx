import { Checkbox } from "ov-components/Checkbox";
import { FormError } from "ov-components/FormError";
import { ItemList, type ItemProps } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import type { ReactNode } from "react";

type Value = string | number;

interface MultiSelectOption {
  id?: string | number;
  label: string;
  value: Value;
  icon?: ReactNode;
}

interface MultiSelectFieldProps {
  name: string;
  label?: string;
  value?: Value[] | null;
  options?: MultiSelectOption[];
  disabled?: boolean;
  error?: string;
  /** Called with all chosen values, in the order in which the user has chosen them. */
  onChange?: (values: Value[]) => void;
}

/** A list of options with checkboxes, and a checkbox that selects all options. */
export function MultiSelectField(props: MultiSelectFieldProps) {
  const { name, label, options = [], disabled = false, error, onChange } = props;
  const [chosen, setChosen] = useHeldValue(props, Array.isArray(props.value) ? props.value : []);

  function choose(values: Value[]) {
    setChosen(values);
    onChange?.(values);
  }

  const items = options.map((option): ItemProps => {
    const id = option.id || `${name}-${option.value}`;
    const isChosen = chosen.includes(option.value);
    return {
      id,
      label: <RichLabel icon={option.icon} label={option.label} style={styles.optionLabel} />,
      children: <Checkbox checked={isChosen} disabled={disabled} tabIndex={undefined} aria-hidden />,
      childWrapperStyle: styles.optionCheckbox,
      // Redraws only rows that have changed, since lists of devices are long.
      updateKey: JSON.stringify([id, option.label, isChosen, disabled]),
      "aria-pressed": isChosen,
      onTap: disabled
        ? undefined
        : () =>
            choose(isChosen ? chosen.filter((value) => value !== option.value) : [...chosen, option.value]),
    };
  });

  return (
    <div data-component-name="MultiSelectField">
      <FormError error={error}>
        <div style={{ padding: "0.9em 0" }}>
          <div data-component-section="heading" style={styles.heading}>
            <div data-component-section="label">{label}</div>
            <Checkbox
              data-component-section="group-checkbox"
              aria-label={label}
              checked={chosen.length > 0}
              indeterminate={chosen.length > 0 && chosen.length < options.length}
              disabled={disabled}
              onTap={() => choose(chosen.length > 0 ? [] : options.map(({ value }) => value))}
            />
          </div>
          <ItemList id={name} items={items} showDividers />
        </div>
      </FormError>
    </div>
  );
}

const { CONTENT } = Theme.Padding;

const styles = prefixStyles({
  heading: { ...Theme.Styles.flexLayout, justifyContent: "space-between", padding: `0 ${CONTENT}px` },
  optionLabel: { marginLeft: CONTENT },
  optionCheckbox: { marginRight: CONTENT },
});
