import { InputField, type InputFieldProps } from "ov-components/Form/fields/InputField";
import { useHeldValue } from "ov-components/utils/useHeldValue";

interface GenericFieldProps extends Omit<InputFieldProps, "value" | "onChange"> {
  /** The field's value. With 0 or an empty value the input is empty. */
  value?: string | number | null;
  /** Called with the entered text. Even a number field passes a string. */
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
