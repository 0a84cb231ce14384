import { FormError } from "ov-components/FormError";
import { SelectItem, type SelectItemProps } from "ov-components/internal/SelectItem";
import { Theme } from "ov-components/Theme";
import { useId } from "react";

interface SelectFieldProps extends Partial<SelectItemProps> {
  name: string;
  error?: string;
}

/** A field in which one of several values is chosen. */
export function SelectField(props: SelectFieldProps) {
  const { name, label = "", value, options = [], placeholder, infoIcon, infoText, error, onChange } = props;
  const errorId = useId();

  return (
    <div data-component-name="SelectField" data-prop-name={name} data-prop-value={String(value ?? "")}>
      <FormError error={error} textId={errorId}>
        <div style={{ padding: Theme.Padding.CONTENT }}>
          <SelectItem
            label={label}
            options={options}
            value={value}
            placeholder={placeholder}
            infoIcon={infoIcon}
            infoText={infoText}
            onChange={(newValue) => onChange?.(newValue)}
            aria-describedby={error ? errorId : undefined}
          />
        </div>
      </FormError>
    </div>
  );
}
