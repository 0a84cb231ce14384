import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { BusyCallbacks } from "./ControlProps";

/**
 * Shows the spinner while an operation runs. Ignores failed requests, since the model has already told the user about
 * them. Reports only errors in the app's code.
 */
export async function runBusy(
  { showSpinner, hideSpinner }: BusyCallbacks,
  text: string | undefined,
  operation: () => Promise<unknown>,
): Promise<void> {
  showSpinner(text);
  await operation().catch(ErrorReporter.captureMistake);
  hideSpinner();
}
