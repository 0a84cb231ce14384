import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import type { LocationStateArguments, RoutePath } from "./locationState";

export interface OrvelaLocation {
  readonly pathname: string;
  /** Page arguments, kept by reference: live models and callbacks travel in them. */
  readonly state: unknown;
  readonly key: string;
}

type HistoryAction = "PUSH" | "POP" | "REPLACE";

/** Moves of several steps that the user sees as one. */
type ClearAction = "CLEAR_HISTORY_AND_PUSH" | "VIRTUAL_POP";
/** At an "INITIAL_REPLACE" the page changes at once: only at the start, at the lock and while signed out. */
export type EffectiveAction = HistoryAction | ClearAction | "INITIAL_REPLACE";

/** Gets a move that leads away from a page, and makes it once the user agrees. */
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
  /** Puts the page at `pathname` in place of the first entry, with no way back. */
  clear<Path extends RoutePath>(
    action: ClearAction,
    pathname: Path,
    ...state: LocationStateArguments<Path>
  ): void;
  /**
   * Makes a move that leads away from the current page, as soon as that agrees. `push` and `go` ask by themselves; this
   * is for moves that do more than navigate.
   */
  leave(move: () => void): void;
  /** Has `guard` asked for as long as the current entry exists, also while a message stands in the page's place. */
  guardEntry(guard: LeaveGuard): void;
  /** What the last change is to the user. */
  computeEffectiveAction(): EffectiveAction;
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
