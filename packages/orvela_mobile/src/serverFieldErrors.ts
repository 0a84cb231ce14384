/** What the server refuses in a form, field by field. */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";

/** The messages of each field by its name; the first one is shown. */
export type FieldErrors = Record<string, string[]>;

/** What a field shows. The server names fields as it likes: "constructor". */
export const getShownError = (errors: FieldErrors, name: string): string | undefined =>
  Object.hasOwn(errors, name) ? errors[name][0] : undefined;

/** The server sends one text or a list of texts for each field. */
export function readServerFieldErrors(serverErrors: unknown): FieldErrors {
  if (typeof serverErrors !== "object" || serverErrors === null) return {};
  return Object.fromEntries(
    Object.entries(serverErrors)
      .map(([name, errors]): [string, string[]] => [name, [errors].flat().filter(isText)])
      .filter(([, texts]) => texts.length > 0),
  );
}

/** Whether the reply to a form refuses what was entered. */
export const hasFieldErrors = (serverErrors: unknown): boolean =>
  Object.keys(readServerFieldErrors(serverErrors)).length > 0;

/** Shows what would otherwise keep the form back without a word: errors of fields that it doesn't show. */
export function toastErrorsWithoutField(errors: FieldErrors, shownFields: readonly { name: string }[]) {
  const names = new Set(shownFields.map(({ name }) => name));
  for (const [name, [message]] of Object.entries(errors)) {
    if (!names.has(name)) Dispatch("SHOW_TOAST", message);
  }
}

const isText = (error: unknown): error is string => typeof error === "string" && error !== "";
