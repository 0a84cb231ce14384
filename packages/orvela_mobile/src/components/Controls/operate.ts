import type { Outbox } from "orvela_mobile/models/outbox";
import { template } from "ov-components/Locales/template";
import type { BusyCallbacks } from "./ControlProps";
import { runBusy } from "./runBusy";

interface Control extends BusyCallbacks {
  model: { get(name: "name"): string | undefined; outbox: Outbox };
}

/**
 * What every button of a control does: runs an operation of its model, with a text that may name the model:
 * "Locking '#{NAME}#'".
 */
export function operate(
  { model, ...callbacks }: Control,
  busyText: string,
  operation: () => Promise<unknown>,
): Promise<void> {
  const text = template(busyText, { name: model.get("name") ?? "" });
  return runBusy(callbacks, text, () => model.outbox.join(text, operation));
}
