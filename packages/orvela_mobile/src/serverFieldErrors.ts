/** Reads the server's errors for the fields of a form. */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";

/** The error messages by field name. Of several messages for a field, only the first one is shown. */
export type FieldErrors = Record<string, string[]>;

/** Returns the error message that a field shows. Uses `hasOwn`, since the server could name a field "constructor". */
export const getShownError = (errors: FieldErrors, name: string): string | undefined =>
  Object.hasOwn(errors, name) ? errors[name][0] : undefined;

/** Converts the server's errors to lists of messages. For each field the server sends a string or a list of strings. */
export function readServerFieldErrors(serverErrors: unknown): FieldErrors {
  if (typeof serverErrors !== "object" || serverErrors === null) return {};
  return Object.fromEntries(
    Object.entries(serverErrors)
      .map(([name, errors]): [string, string[]] => [name, [errors].flat().filter(isText)])
      .filter(([, texts]) => texts.length > 0),
  );
}

/** Whether the server's errors contain a message for any field of the form. */
export const hasFieldErrors = (serverErrors: unknown): boolean =>
  Object.keys(readServerFieldErrors(serverErrors)).length > 0;

/**
 * Shows the errors of fields that the form doesn't show as toasts. Otherwise the user wouldn't learn why the form
 * wasn't saved.
 */
export function toastErrorsWithoutField(errors: FieldErrors, shownFields: readonly { name: string }[]) {
  const names = new Set(shownFields.map(({ name }) => name));
  for (const [name, [message]] of Object.entries(errors)) {
    if (!names.has(name)) Dispatch("SHOW_TOAST", message);
  }
}

const isText = (error: unknown): error is string => typeof error === "string" && error !== "";
