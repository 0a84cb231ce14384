import { ErrorReporter } from "./error_reporter";

/** One failure in the words that the user sees. Whatever else the server sent with it stays on it. */
export interface ServerError {
  errorMessage: string;
  /** The field that it concerns. */
  attribute?: string;
  [extra: string]: unknown;
}

/**
 * Brings the server's several shapes of errors into one: a text, or a list of texts and of records with a
 * `message` or an `errorMessage`. Anything else is left out and reported, with `context` for the reader.
 */
export function formatServerErrors(errors: unknown, context?: unknown): ServerError[] {
  const reportUnknown = (providedError: unknown): ServerError[] => {
    ErrorReporter.captureMessage("Received unparseable errors from server.", {
      level: "warning",
      extra: { providedError, context },
    });
    return [];
  };

  if (typeof errors === "string") return [{ errorMessage: errors }];
  if (!Array.isArray(errors)) return reportUnknown(errors);
  return errors.flatMap((error) => formatEntry(error) ?? reportUnknown(error));
}

function formatEntry(entry: unknown): ServerError | undefined {
  if (typeof entry === "string") return { errorMessage: entry };
  const { message, ...rest } = (entry ?? {}) as Record<string, unknown>;
  if (typeof message === "string") return { errorMessage: message, ...rest };
  if (typeof rest.errorMessage === "string") return { ...(entry as ServerError) };
  return undefined;
}
