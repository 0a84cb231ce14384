import { flag, list, record, type Told, text } from "orvela_mobile/models/fields";

/** Of a feature that offers a choice of modes. */
export const modeFields = {
  label: text,
  options: list(
    record(
      {
        label: text,
        value: text,
        /** A heading above the options that follow, not a choice. */
        header: flag,
      },
      "value",
    ),
  ),
  value: text,
  display_value: text,
};

export function readModeChoice(record: Told<typeof modeFields> & { name: string }) {
  const { name, label, value, display_value: displayValue } = record;
  const options = record.options?.map((option) => ({ ...option, label: option.label ?? option.value }));
  return { name, label, options, value, displayValue };
}
