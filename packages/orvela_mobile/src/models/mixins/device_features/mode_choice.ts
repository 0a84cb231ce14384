import { flag, list, type Told, text } from "orvela_mobile/models/fields";
import { option } from "orvela_mobile/models/option";

/** Of a feature that offers a choice of modes. */
export const modeFields = {
  label: text,
  options: list(
    option(text, {
      /** A heading above the options that follow, not a choice. */
      header: flag,
    }),
  ),
  value: text,
  display_value: text,
};

export function readModeChoice(record: Told<typeof modeFields> & { name: string }) {
  const { name, label, options, value, display_value: displayValue } = record;
  return { name, label, options, value, displayValue };
}
