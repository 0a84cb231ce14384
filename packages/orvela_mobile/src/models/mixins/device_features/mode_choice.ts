import { type AttributesOf, flag, list, text } from "orvela_mobile/models/fields";
import { option } from "orvela_mobile/models/option";

/** The fields of features with a choice of modes. */
export const modeFields = {
  label: text,
  options: list(
    option(text, {
      /** Whether this is a heading for the following options, which can't be chosen. */
      header: flag,
    }),
  ),
  value: text,
  display_value: text,
};

export function readModeChoice(record: AttributesOf<typeof modeFields> & { name: string }) {
  const { name, label, options, value, display_value: displayValue } = record;
  return { name, label, options, value, displayValue };
}
