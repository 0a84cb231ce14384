import dayjs from "dayjs";
import { InputField, type InputFieldProps } from "ov-components/Form/fields/InputField";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useLayoutEffect, useRef } from "react";

/** The value of a field that the user has cleared, so that the field isn't set to the current time again. */
const EMPTY = "no value";

interface DateTimeFieldProps
  extends Omit<InputFieldProps, "value" | "onChange" | "hasLeftLabel" | "captureRef"> {
  type: "date" | "time";
  /**
   * A date such as "2026-05-01" or a time such as "09:05". Without a value the field starts with the current date or
   * time and passes it to `onChange`.
   */
  value?: string | number | null;
  onChange?: (text: string, isDefault?: true) => void;
}

/** A date or a time, chosen with the phone's own picker. */
export function DateTimeField(props: DateTimeFieldProps) {
  const { value, onChange, ...inputProps } = props;
  const input = useRef<HTMLInputElement>(null);
  const [text, setText] = useHeldValue(props, readValue(props));

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports the shown text only when `value` has become empty
  useLayoutEffect(() => {
    if (value == null || value === EMPTY) onChange?.(text, true);
  }, [value]);

  useLayoutEffect(() => {
    // Clears `defaultValue`, to which the clear button of iOS resets the input.
    if (input.current) input.current.defaultValue = "";
  });

  return (
    <InputField
      {...inputProps}
      hasLeftLabel={Boolean(props.label)}
      captureRef={input}
      value={text}
      onChange={({ currentTarget }) => {
        setText(currentTarget.value);
        onChange?.(currentTarget.value);
      }}
    />
  );
}

function readValue({ type, value }: DateTimeFieldProps): string {
  if (value == null) return dayjs().format(type === "date" ? "YYYY-MM-DD" : "HH:mm");
  return value === EMPTY ? "" : String(value || "");
}
