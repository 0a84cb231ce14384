import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { BusyCallbacks } from "./ControlProps";

/** Keeps the spinner up while an operation runs. What the server refused has been shown by the device. */
export async function runBusy(
  { showSpinner, hideSpinner }: BusyCallbacks,
  text: string | undefined,
  operation: () => Promise<unknown>,
): Promise<void> {
  showSpinner(text);
  await operation().catch(ErrorReporter.captureMistake);
  hideSpinner();
}
