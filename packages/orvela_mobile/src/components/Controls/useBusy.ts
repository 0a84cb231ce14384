import { useChanges } from "orvela_mobile/flux_like/hooks";
import { Emitter } from "orvela_mobile/framework/emitter";
import type { BusyCallbacks } from "./ControlProps";

/**
 * The running operations of a model. The state is shared by all components that show the model, and is kept when they
 * unmount.
 */
class BusyState extends Emitter {
  private workCount = 0;
  private latestText?: string;

  /** The callbacks for controls. Operations may still call these functions after the control was unmounted. */
  readonly callbacks: BusyCallbacks = {
    showSpinner: (text) => {
      this.latestText = text;
      this.count(1);
    },
    hideSpinner: () => this.count(-1),
  };

  get isBusy(): boolean {
    return this.workCount > 0;
  }

  get text(): string | undefined {
    return this.isBusy ? this.latestText : undefined;
  }

  private count(step: 1 | -1) {
    this.workCount += step;
    this.trigger("change");
  }
}

const states = new WeakMap<object, Map<string, BusyState>>();

/**
 * Returns the state of a model. A control that passes `part` has its own state, so that the rest of the page stays
 * usable while the control is busy.
 */
export function useBusy(model: object, part = ""): BusyState {
  const parts = states.get(model) ?? new Map<string, BusyState>();
  const state = parts.get(part) ?? new BusyState();
  states.set(model, parts.set(part, state));
  useChanges(state, "change");
  return state;
}
