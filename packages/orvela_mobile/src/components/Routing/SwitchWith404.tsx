import { NotFoundPage } from "orvela_mobile/components/Pages/NotFoundPage";
import { useLocation } from "orvela_mobile/history/useLocation";
import { InternetRequiredRoute } from "./InternetRequiredRoute";
import { findRoute, type Route } from "./route";

/**
 * Shows the page of the first row that matches the current path. Two rows with the same page keep it
 * mounted, and with it what the user has typed, when the path changes from one to the other.
 */
export function SwitchWith404({ routes }: { routes: readonly Route[] }) {
  const { pathname, state } = useLocation();
  const route = findRoute(routes, pathname);
  if (!route) return <NotFoundPage />;
  if (!route.needsInternet) return route.render(state);
  return <InternetRequiredRoute>{() => route.render(state)}</InternetRequiredRoute>;
}
