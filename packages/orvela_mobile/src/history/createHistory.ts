import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import type { LocationStateArguments, RoutePath } from "./locationState";

export interface OrvelaLocation {
  readonly pathname: string;
  /** Page arguments, kept by reference: live models and callbacks travel in them. */
  readonly state: unknown;
  readonly key: string;
}

export type HistoryAction = "PUSH" | "POP" | "REPLACE";

export interface OrvelaHistory {
  readonly entries: readonly OrvelaLocation[];
  readonly index: number;
  readonly location: OrvelaLocation;
  readonly action: HistoryAction;
  push<Path extends RoutePath>(pathname: Path, ...state: LocationStateArguments<Path>): void;
  replace<Path extends RoutePath>(pathname: Path, ...state: LocationStateArguments<Path>): void;
  /** Moves by `steps` entries and stops at the first or the last one. */
  go(steps: number): void;
  goBack(): void;
  /** Calls `listener` after every change. Returns the function that ends that. */
  listen(listener: () => void): () => void;
}

/** The app has no address bar: its history is a list in memory, which starts at "/". */
export function createHistory(
  initialEntries: readonly Pick<OrvelaLocation, "pathname" | "state">[] = [
    { pathname: "/", state: undefined },
  ],
  initialIndex = 0,
): OrvelaHistory {
  const listeners = new Set<() => void>();
  let lastKey = 0;
  const createEntry = (pathname: string, state: unknown): OrvelaLocation => {
    lastKey += 1;
    return { pathname, state, key: String(lastKey) };
  };

  let entries = initialEntries.map(({ pathname, state }) => createEntry(pathname, state));
  let index = initialIndex;
  let action: HistoryAction = "POP";

  const notify = () => {
    batchViewUpdates(() => {
      for (const listener of [...listeners]) listener();
    });
  };

  const history: OrvelaHistory = {
    get entries() {
      return entries;
    },
    get index() {
      return index;
    },
    get location() {
      return entries[index] as OrvelaLocation;
    },
    get action() {
      return action;
    },
    push(pathname, ...[state]) {
      entries = [...entries.slice(0, index + 1), createEntry(pathname, state)];
      index += 1;
      action = "PUSH";
      notify();
    },
    replace(pathname, ...[state]) {
      entries = entries.map((entry, position) => (position === index ? createEntry(pathname, state) : entry));
      action = "REPLACE";
      notify();
    },
    go(steps) {
      index = Math.min(Math.max(index + steps, 0), entries.length - 1);
      action = "POP";
      notify();
    },
    goBack: () => history.go(-1),
    listen(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return history;
}
