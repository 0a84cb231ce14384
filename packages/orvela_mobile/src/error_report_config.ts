/** Hands every failure that nobody handled to the error reporter. Loaded for this effect, before the app's own code. */
import { ErrorReporter } from "./error_reporter";

addEventListener("error", ({ error, message }) => ErrorReporter.captureException(error ?? message));
addEventListener("unhandledrejection", ({ reason }) => ErrorReporter.captureException(reason));
