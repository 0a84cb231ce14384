/**
 * Validates the values of a `SchemaFieldsFormManager` before they are sent, and returns the messages for its fields.
 *
 * Forms of the class `SchemaForm` are validated by `framework/validatable` instead. Its rules differ on purpose:
 *
 * - No field is hidden by the value of another field.
 * - A required list may be empty.
 * - Limits of the length apply to every type of field, not only to texts.
 * - Limits of numbers also apply to numbers that were typed, which are strings.
 * - Dates have no limits.
 */
import { findPattern, PLACEHOLDER_VALUE } from "orvela_mobile/framework/validatable";
import type { FieldRecord } from "ov-components/Form";
import { getTexts } from "ov-components/Locales/getTexts";
import { validateFields as texts } from "ov-components/Locales/sections/orvela_mobile/utils/validateFields";
import { template } from "ov-components/Locales/template";
import { readHtmlText } from "ov-components/utils/readHtmlText";

/** The values that the user has entered, by the names of the fields. */
export type FieldValues = Readonly<Record<string, unknown>>;

export interface FieldValidationResult {
  hasErrors: boolean;
  /** The error messages by the names of the fields. Fields without errors have no entry. */
  errors: Record<string, string[]>;
  nameOfFirstFieldWithError: string | null;
}

interface Options {
  /** If false, fields into which nothing was entered yet aren't validated. */
  validateUnsetFields: boolean;
}

const COLOR_CHANNELS = ["warm", "cool", "red", "green", "blue"] as const;

export function validateFields(
  fields: readonly FieldRecord[],
  values: FieldValues,
  { validateUnsetFields }: Options,
): FieldValidationResult {
  const errors = fields.flatMap((field): [string, string[]][] => {
    const isUnset = !Object.hasOwn(values, field.name) || values[field.name] === null;
    if (isUnset && !validateUnsetFields) return [];
    // Skips hidden fields, since the user couldn't correct them.
    if (isOrphanedField(field, fields, values)) return [];
    const messages = [...findFailures(field, fields, values)];
    return messages.length > 0 ? [[field.name, messages]] : [];
  });
  return {
    hasErrors: errors.length > 0,
    errors: Object.fromEntries(errors),
    nameOfFirstFieldWithError: errors[0]?.[0] ?? null,
  };
}

/** Returns the value that the user has entered in a field, or else the value that the server has sent for the field. */
export function getValueForField(field: FieldRecord, values: FieldValues): unknown {
  const value = Object.hasOwn(values, field.name) ? values[field.name] : getRecordValue(field);
  return field.type === "boolean" ? (value ?? false) : value;
}

function getRecordValue(field: FieldRecord): unknown {
  if (field.type !== "color") return field.value;
  return Object.fromEntries(COLOR_CHANNELS.map((channel) => [channel, field[channel] || 0]));
}

/**
 * Whether the value of another field hides this field. `fields` must contain all fields of the form, including hidden
 * ones.
 */
export function isOrphanedField(
  { dependency, hideIf }: FieldRecord,
  fields: readonly FieldRecord[],
  values: FieldValues,
): boolean {
  if (dependency) return !fields.some((field) => getValueForField(field, values) === dependency);
  if (hideIf?.operator !== "one_of" || !Array.isArray(hideIf.argument)) return false;
  const parent = fields.find(({ name }) => name === hideIf.fieldName);
  return parent !== undefined && hideIf.argument.includes(getValueForField(parent, values));
}

function* findFailures(
  field: FieldRecord,
  fields: readonly FieldRecord[],
  values: FieldValues,
): Generator<string> {
  const words = getTexts(texts);
  const label = (field.labelHasLink ? readHtmlText(field.label ?? "") : field.label) || field.name;
  const value = getValueForField(field, values);
  const text = String(value ?? "");

  if (field.required && isMissing(field, value, text)) {
    yield field.requiredMessage || field.message || template(words.labelRequiredTemplate, { label });
  }
  const partner = fields.find(({ name }) => name === field.equalTo);
  if (partner && value !== getValueForField(partner, values)) {
    yield template(words.labelDoesNotMatchTemplate, { label });
  }
  if (text === "" && !field.required) return;

  const pattern = findPattern(field);
  if (pattern && text.search(pattern) < 0) {
    yield field.message || template(words.labelInvalidTemplate, { label });
  }
  yield* findWrongLength(field, label, value);
  yield* findOutOfRange(field, label, value);
}

function isMissing({ type }: FieldRecord, value: unknown, text: string): boolean {
  if (type === "boolean") return value !== true;
  if (type === "select" && value === PLACEHOLDER_VALUE) return true;
  return text.trim() === "";
}

function* findWrongLength(field: FieldRecord, label: string, value: unknown): Generator<string> {
  if (!["text", "password", "email"].includes(field.type)) return;
  const words = getTexts(texts);
  const { length, minLength, maxLength } = field;
  const entered = typeof value === "string" ? value.length : undefined;

  if (typeof length === "number" && entered !== length) {
    yield template(words.labelExactLengthCharsTemplate, { label, fieldLength: length });
  }
  if (typeof minLength === "number" && (entered === undefined || entered < minLength)) {
    yield template(words.labelMinLengthCharsTemplate, { label, fieldMinLength: minLength });
  }
  if (typeof maxLength === "number" && entered !== undefined && entered > maxLength) {
    yield template(words.labelMaxLengthCharsTemplate, { label, fieldMaxLength: maxLength });
  }
}

/**
 * Finds values outside of the limits. A value that was typed into a number field is a string and isn't checked here
 * but by the server.
 */
function* findOutOfRange({ type, min, max }: FieldRecord, label: string, value: unknown): Generator<string> {
  const words = getTexts(texts);
  if (typeof value === "number" && (type === "number" || type === "range")) {
    if (typeof min === "number" && value < min) {
      yield template(words.labelMinNumberTemplate, { label, fieldMin: min });
    }
    if (typeof max === "number" && value > max) {
      yield template(words.labelMaxNumberTemplate, { label, fieldMax: max });
    }
  }
  if (type === "date") {
    // Reports no error for an invalid date, which is read as NaN: both comparisons are then false.
    const date = readDate(value);
    if (date < readDate(min)) yield template(words.labelEarlyTemplate, { label });
    if (date > readDate(max)) yield template(words.labelLateTemplate, { label });
  }
}

const readDate = (text: unknown) => (text ? new Date(String(text)).getTime() : Number.NaN);
