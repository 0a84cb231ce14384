/** Calls the Android host through the object that it injects into the page. */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { registerCallback } from "./host_callbacks";
import { leaveHostBreadcrumb } from "./leaveHostBreadcrumb";

type HostMethod = (...args: unknown[]) => unknown;

/** Methods whose arguments must not be logged, since they contain stored values, passwords or keys. */
const SECRET_METHODS = new Set([
  "setStoredValue",
  "connectToWifiNetwork",
  "encryptStringFor508OpenAuth",
  "nativeHTTPRequest",
]);

export function callBridge<Result = void>(method: string, ...args: unknown[]): Result {
  leaveHostBreadcrumb(
    "AndroidAppInterface",
    method,
    SECRET_METHODS.has(method) ? undefined : stringify(args),
  );
  // Keeps a reference to the object and not to its methods, which throw an error if they are called without the
  // object.
  const host = (globalThis as unknown as { AndroidAppInterface: Record<string, HostMethod> })
    .AndroidAppInterface;
  return host[method](...args) as Result;
}

/**
 * Sends a command without waiting for an answer. Errors are reported but not thrown, since an older native host may
 * not know the command.
 */
export function tell(method: string, ...args: unknown[]): void {
  try {
    callBridge(method, ...args);
  } catch (error) {
    ErrorReporter.captureException(error, { method });
  }
}

/**
 * Calls a method that answers later. Adds the name of a callback as the first argument, which the native host calls
 * with the answer.
 */
export function callBridgeAsync<Answer = string>(method: string, ...args: unknown[]): Promise<Answer> {
  return new Promise((resolve) => {
    callBridge(
      method,
      registerCallback((value) => resolve(value as Answer)),
      ...args,
    );
  });
}

export function parse<Value>(text: string): Value {
  try {
    return JSON.parse(text);
  } catch {
    // Quotes the host's answer, which may contain keys. The messages of `SyntaxError`s are never sent.
    throw new SyntaxError(`Unable to parse JSON string from Android Platform bridge: ${text}`);
  }
}

export function stringify(value: unknown): string {
  try {
    return JSON.stringify(value);
  } catch {
    throw new Error("Unable to stringify JSON value from Android Platform Bridge");
  }
}
