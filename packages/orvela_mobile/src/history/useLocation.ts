import { useSyncExternalStore } from "react";
import { history } from "./index";

/** The current entry of the history; redraws the component with every navigation. */
export const useLocation = () => useSyncExternalStore(history.listen, () => history.location);
