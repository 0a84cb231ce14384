import { createContext, useContext, useSyncExternalStore } from "react";
import { history, type OrvelaHistory } from "./index";

/** The history that `SubMemoryRouter` provides for its children, in which another entry is the current one. */
export const HistoryContext = createContext<OrvelaHistory | undefined>(undefined);

/** Returns the history that `SubMemoryRouter` provides or, outside of that component, the app's history. */
export const useHistory = () => useContext(HistoryContext) ?? history;

/** Returns the current entry of the history. Every navigation renders the component again. */
export function useLocation() {
  const history = useHistory();
  return useSyncExternalStore(history.listen, () => history.location);
}
