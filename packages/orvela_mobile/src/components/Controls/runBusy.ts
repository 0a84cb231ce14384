import type { BusyCallbacks } from "./ControlProps";

/** Keeps the spinner up while an operation runs. A failure has been shown by the device and only ends it. */
export async function runBusy(
  { showSpinner, hideSpinner }: BusyCallbacks,
  text: string | undefined,
  operation: () => Promise<unknown>,
): Promise<void> {
  showSpinner(text);
  await operation().catch(() => {});
  hideSpinner();
}
