import { createContext, useContext, useSyncExternalStore } from "react";
import { history, type OrvelaHistory } from "./index";

/** Set by `SubMemoryRouter`, whose children see another entry as the current one. */
export const HistoryContext = createContext<OrvelaHistory | undefined>(undefined);

/** The history as the component's page sees it. */
export const useHistory = () => useContext(HistoryContext) ?? history;

/** The current entry of the page's history. Every navigation renders the component again. */
export function useLocation() {
  const history = useHistory();
  return useSyncExternalStore(history.listen, () => history.location);
}
