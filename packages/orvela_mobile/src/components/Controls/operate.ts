import { template } from "ov-components/Locales/template";
import type { BusyCallbacks } from "./ControlProps";
import { runBusy } from "./runBusy";

interface Control extends BusyCallbacks {
  model: { get(name: "name"): string | undefined };
}

/** A spinner keeps fingers off the controls below it, but Enter and the space bar still reach them. */
const busy = new WeakSet<BusyCallbacks["showSpinner"]>();

/**
 * What every button and slider of a control does: runs an operation of its model, one at a time, with a text that may
 * name the model: "Locking '#{NAME}#'".
 */
export async function operate(
  { model, ...callbacks }: Control,
  busyText: string,
  operation: () => Promise<unknown>,
): Promise<void> {
  const { showSpinner } = callbacks;
  if (busy.has(showSpinner)) return;
  busy.add(showSpinner);
  await runBusy(callbacks, template(busyText, { name: model.get("name") ?? "" }), operation);
  busy.delete(showSpinner);
}
