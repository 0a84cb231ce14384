import { type SetStateAction, useState, useSyncExternalStore } from "react";
import type { OrvelaLocation } from "./index";
import { useHistory } from "./useLocation";

type PageState<Value> = ReturnType<typeof createPageState<Value>>;

const statesOfPages = new WeakMap<OrvelaLocation, Map<string, unknown>>();

/**
 * Like `useState`, but the value belongs to the history entry. It is kept when a lost connection unmounts the page. Use
 * it for what the user has entered or is waiting for. `name` distinguishes several states of the same page.
 */
export function usePageState<Value>(name: string, createInitial: () => Value) {
  const history = useHistory();
  const [state] = useState(() => findPageState(history.location, name, createInitial));
  const value = useSyncExternalStore(state.listen, state.get);
  return [value, state.set] as const;
}

function findPageState<Value>(location: OrvelaLocation, name: string, createInitial: () => Value) {
  const states = statesOfPages.get(location) ?? new Map<string, unknown>();
  statesOfPages.set(location, states);
  const state = states.get(name) ?? createPageState(createInitial());
  states.set(name, state);
  return state as PageState<Value>;
}

function createPageState<Value>(initial: Value) {
  const listeners = new Set<() => void>();
  let value = initial;
  return {
    get: () => value,
    set(change: SetStateAction<Value>) {
      value = typeof change === "function" ? (change as (latest: Value) => Value)(value) : change;
      for (const listener of [...listeners]) listener();
    },
    listen(listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
