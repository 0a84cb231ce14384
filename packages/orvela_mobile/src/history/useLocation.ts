import { createContext, useContext, useSyncExternalStore } from "react";
import { history, type OrvelaHistory } from "./index";

/**
 * The history for the components of a page. Its current entry is always that page, even while the next page slides in.
 */
export const HistoryContext = createContext<OrvelaHistory | undefined>(undefined);

/** Returns the history for the page that contains the component or, outside of pages, the app's history. */
export const useHistory = () => useContext(HistoryContext) ?? history;

/** Returns the current entry of the history. Every navigation renders the component again. */
export function useLocation() {
  const history = useHistory();
  return useSyncExternalStore(history.listen, () => history.location);
}
