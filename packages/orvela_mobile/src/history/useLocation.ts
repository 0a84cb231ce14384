import { createContext, useContext, useSyncExternalStore } from "react";
import { history, type OrvelaHistory } from "./index";

/** Set around a page that shows another entry than the current one. */
export const HistoryContext = createContext<OrvelaHistory | undefined>(undefined);

/** The history as the page around the component stands in it. */
export const useHistory = () => useContext(HistoryContext) ?? history;

/** The entry of the history that the component belongs to; redraws it with every navigation. */
export function useLocation() {
  const history = useHistory();
  return useSyncExternalStore(history.listen, () => history.location);
}
