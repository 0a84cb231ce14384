import { InputField, type InputFieldProps } from "ov-components/Form/fields/InputField";
import { useHeldValue } from "ov-components/utils/useHeldValue";

interface GenericFieldProps extends Omit<InputFieldProps, "value" | "onChange"> {
  /** Anything falsy is an empty input. */
  value?: string | number | null;
  /** Always a text, also in a number field. */
  onChange?: (text: string) => void;
}

/** Any field that is typed into. */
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
