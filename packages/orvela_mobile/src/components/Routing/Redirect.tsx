import { history } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useLayoutEffect } from "react";

/** Paths of pages without arguments. */
type Target =
  "/" | "/app" | "/app/home" | "/welcome" | "/pin-entry/create" | "/pin-entry/validate" | "/signup/user-info";

interface RedirectProps {
  /** Returns the new path. Called once for each history entry, so it may have side effects. */
  chooseTarget: () => Target;
}

/** Redirects to another path before anything is visible. */
export function Redirect({ chooseTarget }: RedirectProps) {
  const { key } = useLocation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: redirects only once for each history entry
  useLayoutEffect(() => {
    leaveDrawingToEffect(() => history.replace(chooseTarget()));
  }, [key]);
  return null;
}
