/**
 * Validates the attributes of models and returns messages in the user's language. `validateFields` does the same,
 * with other rules, for forms that keep the entered values outside of a model.
 */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { getTexts } from "ov-components/Locales/getTexts";
import { validatable as texts } from "ov-components/Locales/sections/orvela_mobile/validatable";
import { template } from "ov-components/Locales/template";
import { readHtmlText } from "ov-components/utils/readHtmlText";
import { Reflection } from "./reflection";

const { evaluate } = Reflection;

/** Predefined patterns by name. A pattern without anchors may match a part of the text. */
export const VALIDATION_PATTERNS: Readonly<Record<string, RegExp>> = {
  email: /^(['+\-.\w]+)@((\w[+\-.\w]*)\.[\w]{2,})$/,
  number: /\d+/,
  postal:
    /(^\d{5}$)|(^\d{5}\s{0,}-?\s{0,}\d{4}$)|(^[a-ceghj-npr-tvxy]\d[a-ceghj-npr-tv-z]\s{0,}-?\s{0,}\d[a-ceghj-npr-tv-z]\d$)/i,
};

/** The value of a select field in which nothing was chosen yet. */
export const PLACEHOLDER_VALUE = "_default";

export type Check = (value: never, name: string) => unknown;
type ValueOrOperation<T> = T | (() => T);

/** A validation rule. Rules may come from the server, so values of a wrong type are ignored. */
export interface Rule {
  /**
   * A function that replaces all other checks and returns an error message or nothing. A string names a method of the
   * model.
   */
  fn?: Check | string;
  label?: ValueOrOperation<string | null | undefined>;
  /** Whether the label is HTML, so that it can contain links. */
  labelHasLink?: boolean;
  /** The label in error messages, if it differs from `label`. */
  errorLabel?: ValueOrOperation<string | null | undefined>;
  required?: ValueOrOperation<boolean | null | undefined>;
  requiredMessage?: ValueOrOperation<string | null | undefined>;
  /** The type of the field. A required "boolean" must be true. */
  type?: string;
  /** The path of another attribute that must have the same value. */
  equalTo?: string;
  /** The name of one of the `VALIDATION_PATTERNS`, used instead of `pattern`. */
  patternType?: string;
  pattern?: RegExp | string;
  message?: string;
  length?: unknown;
  minLength?: unknown;
  maxLength?: unknown;
  min?: unknown;
  max?: unknown;
}

/** The rules by attribute name or path, such as "a.b". */
export type Rules = Record<string, Rule | Check>;

export interface Validation {
  /** The messages by attribute, or null if all are valid. */
  errors: Record<string, string[]> | null;
  /** The names of the attributes that were validated. */
  validated: ReadonlySet<string>;
}

/**
 * Validates the attributes of a model. `validateOnly` selects some of them by a name, a list of names, a pattern or a
 * function. Attributes that `equalTo` connects are validated together.
 */
export function validateAttributes(
  model: object,
  rules: Rules,
  values: object,
  validateOnly?: unknown,
): Validation {
  const isSelected = createSelection(validateOnly);
  const partners = new Map<string, string>();
  for (const [name, { equalTo }] of Object.entries(rules) as [string, Rule][]) {
    if (typeof equalTo === "string") partners.set(name, equalTo).set(equalTo, name);
  }
  const validated = new Set<string>();
  const errors: Record<string, string[]> = {};
  for (const [name, rule] of Object.entries(rules)) {
    const partner = partners.get(name);
    if (!isSelected(name) && !(partner !== undefined && isSelected(partner))) continue;
    validated.add(name);
    const messages = [...findFailures(model, name, rule, values)];
    if (messages.length > 0) errors[name] = messages;
  }
  return { errors: Object.keys(errors).length > 0 ? errors : null, validated };
}

function createSelection(validateOnly: unknown): (name: string) => boolean {
  if (validateOnly instanceof RegExp) return (name) => validateOnly.test(name);
  if (Array.isArray(validateOnly)) return (name) => validateOnly.includes(name);
  if (typeof validateOnly === "string") return (name) => name === validateOnly;
  if (typeof validateOnly === "function") return (name) => validateOnly(name) === true;
  return () => true;
}

function* findFailures(model: object, name: string, rule: Rule | Check, values: object): Generator<string> {
  const value = getValue(values, name);
  const check = findCustomCheck(model, rule);
  if (check) {
    const message = check.call(model, value as never, name);
    if (typeof message === "string") yield message;
    return;
  }
  const { equalTo, required, requiredMessage, type, errorLabel, labelHasLink } = rule as Rule;
  const words = getTexts(texts);
  const ownLabel = evaluate((rule as Rule).label, model) ?? "";
  const label = evaluate(errorLabel, model) || (labelHasLink ? readHtmlText(ownLabel) : ownLabel) || name;
  const isRequired = evaluate(required, model);
  const isEmpty = value == null || String(value).trim() === "";
  // Doesn't treat an empty list as a missing value.
  const isMissing =
    (isEmpty && !Array.isArray(value)) ||
    (type === "boolean" && value === false) ||
    (type === "select" && value === PLACEHOLDER_VALUE);

  if (isRequired && isMissing) {
    yield evaluate(requiredMessage, model) || template(words.labelRequiredTemplate, { label });
    return;
  }
  if (typeof equalTo === "string" && value !== getValue(values, equalTo)) {
    yield template(words.labelDoesNotMatchTemplate, { label });
  }
  if (isRequired || !isEmpty) yield* findBrokenLimits(value, label, rule as Rule);
}

/**
 * Returns the value at a path. Tries `path` as a name first, since some fields of server forms have names with dots.
 */
function getValue(values: object, path: string): unknown {
  if (Object.hasOwn(values, path)) return (values as Record<string, unknown>)[path];
  return Reflection.getNestedAttribute(values, path);
}

function findCustomCheck(model: object, rule: Rule | Check): Check | undefined {
  const check = typeof rule === "function" ? rule : rule.fn;
  const operation = typeof check === "string" ? (model as Record<string, unknown>)[check] : check;
  return typeof operation === "function" ? (operation as Check) : undefined;
}

/** Yields a message for each rule about the pattern, length or size that the value breaks. */
function* findBrokenLimits(value: unknown, label: string, rule: Rule): Generator<string> {
  const words = getTexts(texts);
  const { length, minLength, maxLength, min, max } = rule;
  // Passes the limit under several names, since each error message has a different placeholder for it.
  const fill = (text: string, bound: number) =>
    template(text, {
      label,
      fieldLength: bound,
      fieldMinLength: bound,
      fieldMaxLength: bound,
      fieldMin: bound,
      fieldMax: bound,
    });
  const textLength = typeof value === "string" ? value.length : Number.NaN;
  const amount = Number(value);

  const pattern = findPattern(rule);
  if (pattern && String(value).search(pattern) < 0) {
    yield rule.message || template(words.labelInvalidTemplate, { label });
  }
  if (typeof length === "number" && textLength !== length)
    yield fill(words.labelExactLengthCharsTemplate, length);
  if (typeof minLength === "number" && !(textLength >= minLength)) {
    yield fill(words.labelMinLengthCharsTemplate, minLength);
  }
  if (typeof maxLength === "number" && textLength > maxLength) {
    yield fill(words.labelMaxLengthCharsTemplate, maxLength);
  }
  if (typeof min === "number" && amount < min) yield fill(words.labelMinNumberTemplate, min);
  if (typeof max === "number" && amount > max) yield fill(words.labelMaxNumberTemplate, max);
}

export function findPattern({ patternType, pattern }: Rule): RegExp | undefined {
  if (typeof patternType === "string") {
    return Object.hasOwn(VALIDATION_PATTERNS, patternType) ? VALIDATION_PATTERNS[patternType] : undefined;
  }
  if (typeof pattern !== "string") return pattern instanceof RegExp ? pattern : undefined;
  try {
    return new RegExp(pattern);
  } catch (error) {
    // Ignores an invalid pattern from the server, since the server validates the value too.
    ErrorReporter.captureException(error, { pattern });
    return undefined;
  }
}
