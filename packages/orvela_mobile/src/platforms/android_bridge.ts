/** Every call to the Android host passes here: methods of an object that the host puts into the page. */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { registerCallback } from "./host_callbacks";
import { leaveHostBreadcrumb } from "./leaveHostBreadcrumb";

type HostMethod = (...args: unknown[]) => unknown;

/** Their arguments are stored values, passwords or keys. */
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
  // Called on the object: the host refuses its methods without it.
  const host = (globalThis as unknown as { AndroidAppInterface: Record<string, HostMethod> })
    .AndroidAppInterface;
  return host[method](...args) as Result;
}

/** For commands whose outcome nobody waits for: an older host may not know them. */
export function tell(method: string, ...args: unknown[]): void {
  try {
    callBridge(method, ...args);
  } catch (error) {
    ErrorReporter.captureException(error, { method });
  }
}

/** For methods that answer later. The host gets the name of the callback first, then the arguments. */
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
    throw new Error(`Unable to parse JSON string from Android Platform bridge: ${text}`);
  }
}

export function stringify(value: unknown): string {
  try {
    return JSON.stringify(value);
  } catch {
    throw new Error("Unable to stringify JSON value from Android Platform Bridge");
  }
}
