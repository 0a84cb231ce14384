/** Reports uncaught errors and unhandled rejections. Must be imported before all other modules. */
import { ErrorReporter } from "./error_reporter";

addEventListener("error", ({ error, message }) => ErrorReporter.captureException(error ?? message));
addEventListener("unhandledrejection", ({ reason }) => ErrorReporter.captureException(reason));
