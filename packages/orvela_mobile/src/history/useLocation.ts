import { createContext, useContext, useSyncExternalStore } from "react";
import { history, type OrvelaHistory } from "./index";

/** Provided by a page that shows another entry than the current one, such as one that slides out. */
export const HistoryContext = createContext<OrvelaHistory | undefined>(undefined);

/** The history as seen from the page that holds the component. */
export const useHistory = () => useContext(HistoryContext) ?? history;

/** The history entry of the page that holds the component. Every navigation redraws it. */
export function useLocation() {
  const history = useHistory();
  return useSyncExternalStore(history.listen, () => history.location);
}
