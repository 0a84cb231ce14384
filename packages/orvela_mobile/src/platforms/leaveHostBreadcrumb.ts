import { ErrorReporter } from "orvela_mobile/error_reporter";

const MAX_LENGTH = 1024;

/**
 * Records a call to the native host for error reports. Omit `args` if they hold a stored value, a password or a key.
 */
export function leaveHostBreadcrumb(category: string, message: string, args?: string, more?: object): void {
  const isTooLong = args !== undefined && args.length > MAX_LENGTH;
  const shownArgs = isTooLong ? `[args hidden because size exceeded ${MAX_LENGTH} bytes]` : args;
  const data = { ...(args === undefined ? {} : { args: shownArgs }), ...more };
  ErrorReporter.addBreadcrumb({ category, level: "info", message, data });
}
