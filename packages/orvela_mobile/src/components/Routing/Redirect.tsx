import { history } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useLayoutEffect } from "react";

/** Paths that are opened without arguments. */
type Target =
  "/" | "/app" | "/app/home" | "/welcome" | "/pin-entry/create" | "/pin-entry/validate" | "/signup/user-info";

interface RedirectProps {
  /** Asked once for each time that the page is opened, so it may start what the next page needs. */
  chooseTarget: () => Target;
}

/** Replaces the current entry of the history before anything is shown. */
export function Redirect({ chooseTarget }: RedirectProps) {
  const { key } = useLocation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once per entry of the history
  useLayoutEffect(() => {
    leaveDrawingToEffect(() => history.replace(chooseTarget()));
  }, [key]);
  return null;
}
