import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import type { LocationStateArguments, RoutePath } from "./locationState";

export interface OrvelaLocation {
  readonly pathname: string;
  /** The page's arguments. They are kept by reference, so they may hold models and callbacks. */
  readonly state: unknown;
  readonly key: string;
}

type HistoryAction = "PUSH" | "POP" | "REPLACE";

/** Navigations that change several entries but look like one step to the user. */
type ClearAction = "CLEAR_HISTORY_AND_PUSH" | "VIRTUAL_POP";
/** "INITIAL_REPLACE" shows the new page without a transition: at the start, at the app lock and while signed out. */
export type EffectiveAction = HistoryAction | ClearAction | "INITIAL_REPLACE";

/** Called before a navigation leaves the page. Must call `leave` to continue, such as after the user has confirmed. */
export type LeaveGuard = (leave: () => void) => void;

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
  /** Goes to the first entry and replaces it by the page at `pathname`, so that Back leads nowhere. */
  clear<Path extends RoutePath>(
    action: ClearAction,
    pathname: Path,
    ...state: LocationStateArguments<Path>
  ): void;
  /**
   * Calls `move`, which leaves the current page, as soon as the page's `LeaveGuard` allows it, such as after a question
   * about unsaved changes. `push` and `go` call `leave` themselves.
   */
  leave(move: () => void): void;
  /**
   * Sets the function that is called before the user leaves the current entry. It stays set when a lost connection
   * unmounts the page.
   */
  guardEntry(guard: LeaveGuard): void;
  /** Returns the kind of the latest navigation, as the user sees it. */
  computeEffectiveAction(): EffectiveAction;
  /** Calls `listener` after every navigation. Returns a function that removes the listener. */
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
  const guards = new WeakMap<OrvelaLocation, LeaveGuard>();
  let lastKey = 0;
  const createEntry = (pathname: string, state: unknown): OrvelaLocation => {
    lastKey += 1;
    return { pathname, state, key: String(lastKey) };
  };

  let entries = initialEntries.map(({ pathname, state }) => createEntry(pathname, state));
  let index = initialIndex;
  let action: HistoryAction = "POP";
  let clearAction: ClearAction | undefined;
  let replacedPathname = "";

  const finish = (newAction: HistoryAction) => {
    action = newAction;
    clearAction = undefined;
    batchViewUpdates(() => {
      for (const listener of [...listeners]) listener();
    });
  };

  const moveTo = (newIndex: number) => {
    index = newIndex;
    finish("POP");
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
      history.leave(() => {
        entries = [...entries.slice(0, index + 1), createEntry(pathname, state)];
        index += 1;
        finish("PUSH");
      });
    },
    replace(pathname, ...[state]) {
      replacedPathname = history.location.pathname;
      entries = entries.map((entry, position) => (position === index ? createEntry(pathname, state) : entry));
      finish("REPLACE");
    },
    go(steps) {
      const target = Math.min(Math.max(index + steps, 0), entries.length - 1);
      if (target === index) moveTo(index);
      else history.leave(() => moveTo(target));
    },
    goBack: () => history.go(-1),
    clear(newClearAction, pathname, ...state) {
      batchViewUpdates(() => {
        moveTo(0);
        history.replace(pathname, ...state);
        clearAction = newClearAction;
      });
    },
    leave(move) {
      const guard = guards.get(history.location);
      if (guard) guard(move);
      else move();
    },
    guardEntry(guard) {
      guards.set(history.location, guard);
    },
    computeEffectiveAction() {
      const isInitial = action === "REPLACE" && !replacedPathname.startsWith("/app/");
      return isInitial ? "INITIAL_REPLACE" : (clearAction ?? action);
    },
    listen(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return history;
}
