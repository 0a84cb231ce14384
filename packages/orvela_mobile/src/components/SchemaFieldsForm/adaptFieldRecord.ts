import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import type { FieldRecord } from "ov-components/Form";
import { isValidElement } from "react";

interface ServerOption {
  value?: unknown;
  icon?: ServerIcon;
}

/** Turns what the server names and draws differently than the fields of the kit. The record stays as it is. */
export function adaptFieldRecord(field: FieldRecord): FieldRecord {
  switch (field.type) {
    case "multi":
      return Array.isArray(field.options) ? { ...field, options: adaptOptions(field.options) } : { ...field };
    case "range":
      return {
        ...field,
        stepValues: field.step_values,
        hasOffState: field.has_off_state,
        ...adaptButton(field, "minButton"),
        ...adaptButton(field, "maxButton"),
      };
    default:
      return { ...field };
  }
}

/** Neighbours with the same value are one option. */
function adaptOptions(options: ServerOption[]) {
  const kept = options.filter(({ value }, index) => value == null || value !== options[index - 1]?.value);
  if (kept.length < options.length) {
    ErrorReporter.captureMessage("MultiSelectField created with duplicate options", {
      level: "warning",
      extra: { options },
    });
  }
  return kept.map((option) => ({ ...option, id: option.value, icon: drawIcon(option.icon) }));
}

function adaptButton(field: FieldRecord, key: "minButton" | "maxButton") {
  const button = field[key] as { icon?: ServerIcon } | undefined;
  if (!button?.icon || isValidElement(button.icon)) return {};
  return { [key]: { ...button, icon: drawIcon(button.icon) } };
}

const drawIcon = (icon: ServerIcon | undefined) => parseIconsFromServer(icon)[0]?.element;
