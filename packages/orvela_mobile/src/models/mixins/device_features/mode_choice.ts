import { type AttributesOf, flag, list, text } from "orvela_mobile/models/fields";
import { option } from "orvela_mobile/models/option";

/** The fields of features in which the user chooses one of several modes, such as that of a thermostat's fan. */
export const modeFields = {
  label: text,
  options: list(
    option(text, {
      /** Whether this option is only a heading for the options after it. A heading can't be chosen. */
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
