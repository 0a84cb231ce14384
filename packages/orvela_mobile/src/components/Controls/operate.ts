import { template } from "ov-components/Locales/template";
import type { BusyCallbacks } from "./ControlProps";
import { runBusy } from "./runBusy";

interface Control extends BusyCallbacks {
  model: { get(name: "name"): string | undefined };
}

/** What each device or automation is doing. */
const running = new WeakMap<Control["model"], Promise<unknown>>();

/**
 * What every button and slider of a control does: runs an operation of its model, with a text that may name the model:
 * "Locking '#{NAME}#'". While one runs, another only waits for its end, be it started by a key under the spinner or on
 * another screen: many operations flip a state, and twice would undo it.
 */
export function operate(
  { model, ...callbacks }: Control,
  busyText: string,
  operation: () => Promise<unknown>,
): Promise<void> {
  return runBusy(callbacks, template(busyText, { name: model.get("name") ?? "" }), () => {
    const current = running.get(model) ?? operation().finally(() => running.delete(model));
    running.set(model, current);
    return current;
  });
}
