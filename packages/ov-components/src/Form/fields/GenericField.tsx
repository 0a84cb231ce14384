import { InputField, type InputFieldProps } from "ov-components/Form/fields/InputField";
import { useHeldValue } from "ov-components/utils/useHeldValue";

interface GenericFieldProps extends Omit<InputFieldProps, "value" | "onChange"> {
  /** Falsy values leave the input empty. */
  value?: string | number | null;
  /** Gets a string, even from a number field. */
  onChange?: (text: string) => void;
}

/** Any field with a text input. */
export function GenericField(props: GenericFieldProps) {
  const { value, onChange, ...inputProps } = props;
  const [text, setText] = useHeldValue(props, value || "");

  return (
    <InputField
      {...inputProps}
      value={text}
      onChange={({ currentTarget }) => {
        setText(currentTarget.value);
        onChange?.(currentTarget.value);
      }}
    />
  );
}
