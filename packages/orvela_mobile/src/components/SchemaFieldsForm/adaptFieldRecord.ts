import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import type { FieldRecord } from "ov-components/Form";
import { isValidElement } from "react";

interface ServerOption {
  value?: unknown;
  icon?: ServerIcon;
}

/**
 * Converts the server's description of a form field to the props of the component that shows it, and adds the entered
 * value.
 */
export function adaptFieldRecord(field: FieldRecord, entered: unknown): FieldRecord {
  return { ...field, ...adaptKeys(field), ...(entered != null && adaptValue(field, entered)) };
}

function adaptKeys(field: FieldRecord): object {
  if (field.type === "multi" && Array.isArray(field.options)) return { options: adaptOptions(field.options) };
  if (field.type !== "range") return {};
  return {
    stepValues: field.step_values,
    hasOffState: field.has_off_state,
    ...adaptButton(field, "minButton"),
    ...adaptButton(field, "maxButton"),
  };
}

/** Returns the props for the entered value. A colour has no `value` prop, but one prop for each of its channels. */
function adaptValue({ type }: FieldRecord, entered: unknown): object {
  if (type !== "color") return { value: entered };
  const { warm, cool, red, green, blue } = entered as Record<string, number>;
  return { warm, cool, red, green, blue };
}

/** Removes options with duplicate values, which could only be selected together. */
function adaptOptions(options: ServerOption[]) {
  const values = options.map(({ value }) => value);
  const kept = options.filter(({ value }, index) => value == null || values.indexOf(value) === index);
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
