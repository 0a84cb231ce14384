import { SelectItem } from "ov-components/internal/SelectItem";
import type { valueType } from "ov-components/Select/SelectDialog";
import type { Setting } from "./setting";

interface SettingSelectFieldProps extends Omit<Setting, "showConfirmationDialog"> {
  onChange: (id: Setting["id"], value: valueType) => void;
}

/** A setting with one value out of several. It can also be used outside of a list. */
export function SettingSelectField(props: SettingSelectFieldProps) {
  const { id, label, value, options, isVantor, onChange } = props;

  return (
    <div data-component-name="SettingSelectField" data-component-prop-id={id} style={{ padding: "8px 0" }}>
      <SelectItem
        label={label}
        value={value}
        // Removes the `onTap` callbacks of the options, which would be called instead of `onChange`.
        options={options.map(({ onTap: _, ...option }) => option)}
        isVantor={isVantor}
        onChange={(newValue) => onChange(id, newValue)}
      />
    </div>
  );
}
