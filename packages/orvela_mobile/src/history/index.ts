/** The app's navigation history, and navigations that change several entries. */
import { isAtOrBelow } from "orvela_mobile/components/Routing/route";
import { forgetScrollOffsets } from "orvela_mobile/components/Scrollable/scrollMemory";
import { batchViewUpdates } from "ov-components/utils/batchViewUpdates";
import type { OrvelaHistory } from "./createHistory";
import type { LocationStateArguments, RoutePath } from "./locationState";

export type { OrvelaHistory, OrvelaLocation } from "./createHistory";
export type { LocationStateForRoute, RoutePath, RouteToLocationStateMappings } from "./locationState";
export { batchViewUpdates };

/** The app's navigation history. Undefined until the root component has been rendered for the first time. */
export let history: OrvelaHistory;

export function setHistory(newHistory: OrvelaHistory) {
  history = newHistory;
}

/** Makes the page at `pathname` the first one of the history, with no way back. */
export const clearHistoryAndPush = <Path extends RoutePath>(
  pathname: Path,
  ...state: LocationStateArguments<Path>
) => clear("CLEAR_HISTORY_AND_PUSH", pathname, ...state);

/** Makes the page at `pathname` the first one of the history, with the transition of a return to an earlier page. */
export const clearHistoryAndVirtualPopTo = <Path extends RoutePath>(
  pathname: Path,
  ...state: LocationStateArguments<Path>
) => clear("VIRTUAL_POP", pathname, ...state);

function clear<Path extends RoutePath>(
  action: "CLEAR_HISTORY_AND_PUSH" | "VIRTUAL_POP",
  pathname: Path,
  ...state: LocationStateArguments<Path>
) {
  if (!history) throw new Error("Attempted to use history before it was ready");
  const move = () => {
    forgetScrollOffsets();
    history.clear(action, pathname, ...state);
  };
  // Asks about unsaved work, except when the app lock or a log-out leaves the page.
  if (isAtOrBelow(pathname, "/app")) history.leave(move);
  else move();
}

/** Moves back to the oldest entry with this path. */
export function goBackTo(pathname: RoutePath) {
  const visited = history.entries.slice(0, history.index + 1);
  const target = visited.findIndex((entry) => entry.pathname === pathname);
  if (target < 0) {
    throw new Error(
      [
        `Attempted to go back to ${pathname}, but it wasn't in history.`,
        "The following entries were in history:",
        ...history.entries.map((entry) => `  ${entry.pathname || "(no pathname)"}`),
      ].join("\n"),
    );
  }
  history.go(target - history.index);
}
