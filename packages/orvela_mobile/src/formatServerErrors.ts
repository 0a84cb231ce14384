import { ErrorReporter } from "./error_reporter";

/** An error with its message for the user. Other fields from the server are kept. */
export interface ServerError {
  errorMessage: string;
  /** The name of the field that the error belongs to. */
  attribute?: string;
  [extra: string]: unknown;
}

/**
 * Converts errors from the server to a list of `ServerError`. The server sends a string, or a list of strings and
 * objects with `message` or `errorMessage`. Anything else is left out and reported together with `context`.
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
