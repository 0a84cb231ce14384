import { useChanges } from "orvela_mobile/flux_like/hooks";
import { Emitter } from "orvela_mobile/framework/emitter";
import type { BusyCallbacks } from "./ControlProps";

/** What is being done to a model, for all that show it, and for whoever comes back to it meanwhile. */
class BusyState extends Emitter {
  private workCount = 0;
  private latestText?: string;

  /** For controls, which may end their work after the screen has gone. */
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

/** `part` is for a control that shows its work by itself, while the rest of the page can be used. */
export function useBusy(model: object, part = ""): BusyState {
  const parts = states.get(model) ?? new Map<string, BusyState>();
  const state = parts.get(part) ?? new BusyState();
  states.set(model, parts.set(part, state));
  useChanges(state, "change");
  return state;
}
