import type { Outbox } from "orvela_mobile/models/outbox";
import { template } from "ov-components/Locales/template";
import type { BusyCallbacks } from "./ControlProps";
import { runBusy } from "./runBusy";

interface Control extends BusyCallbacks {
  model: { get(name: "name"): string | undefined; outbox: Outbox };
}

/**
 * Runs an operation of a control's model and shows a spinner. The spinner's text may contain the model's name:
 * "Locking '#{NAME}#'". If an operation of the model with the same text is still running, no other one is started, so
 * that a double tap doesn't toggle the device twice.
 */
export function operate(
  { model, ...callbacks }: Control,
  busyText: string,
  operation: () => Promise<unknown>,
): Promise<void> {
  const text = template(busyText, { name: model.get("name") ?? "" });
  return runBusy(callbacks, text, () => model.outbox.join(text, operation));
}
