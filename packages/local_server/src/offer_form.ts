/** Defines forms. A record links to a form, and the app sends the entered values to the form's "commit" link. */
import type { LinkRecord } from "./links";
import { type Call, on } from "./router";

export interface FormField {
  name: string;
  label: string;
  type: string;
  value?: unknown;
  required?: boolean;
  [extra: string]: unknown;
}

interface FormOffer {
  /** The path from which the app loads the form, for example "/mobile/phones/:phone/edit". */
  path: string;
  /** The method and path with which the app sends the entered values, for example "PUT /mobile/phones/:phone". */
  commitTo: string;
  title: string;
  fields: (call: Call) => FormField[];
  /**
   * Handles the entered values after the check for missing ones. Returns the new record, if there is one, or errors
   * such as `{ serverErrors: { name: ["This name is taken"] } }`.
   */
  commit: (values: Call["body"], call: Call) => unknown;
}

/**
 * Adds the routes of a form. Returns a function that creates the form's link for a record, such as
 * `phoneForm({ phone: 7 })`.
 */
export function offerForm({ path, commitTo, title, fields, commit }: FormOffer) {
  on(`GET ${path}`, (call) => {
    const [method, commitPath] = commitTo.split(" ");
    const commitLink = { href: fillIn(commitPath, call.params), method };
    return { title, fields: fields(call), _links: { self: { href: call.path }, commit: commitLink } };
  });
  on(commitTo, (call) => {
    const answer = takeValues(fields(call), call.body, (values) => commit(values, call));
    return { _links: { self: { href: fillIn(path, call.params) } }, ...answer };
  });
  return (params: Record<string, string | number> = {}): LinkRecord => ({ href: fillIn(path, params) });
}

/** Passes the entered values to `accept`, or returns an error for each required value that is missing. */
export function takeValues(
  fields: FormField[],
  body: Call["body"],
  accept: (values: Call["body"]) => unknown,
): object {
  const values = Object.fromEntries(fields.map(({ name }) => [name, body[name]]));
  const missing = fields.filter(({ name, required }) => required && isMissing(values[name]));
  const serverErrors = Object.fromEntries(missing.map(({ name, label }) => [name, [`${label} is required`]]));
  return missing.length > 0 ? { serverErrors } : (accept(values) ?? {});
}

const fillIn = (path: string, params: Record<string, string | number>) =>
  path.replace(/:(\w+)/g, (_, name) => encodeURIComponent(params[name]));

const isMissing = (value: unknown) =>
  value == null ||
  value === false ||
  // Treats the text "false" like false, since form-encoded requests only contain text.
  value === "false" ||
  (Array.isArray(value) ? value.length === 0 : String(value).trim() === "");
