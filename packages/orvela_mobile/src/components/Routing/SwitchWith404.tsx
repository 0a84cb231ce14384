import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { InternetRequiredPage } from "orvela_mobile/components/Pages/InternetRequiredPage";
import { NotFoundPage } from "orvela_mobile/components/Pages/NotFoundPage";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { ReactNode } from "react";
import { findRoute, type Route } from "./route";
import { SubjectGuard } from "./SubjectGuard";

/**
 * Shows the page of the first row that matches the current path. Two rows with the same page keep it
 * mounted, and with it what the user has typed, when the path changes from one to the other.
 */
export function SwitchWith404({ routes }: { routes: readonly Route[] }) {
  const { pathname, state, key } = useLocation();
  const route = findRoute(routes, pathname);
  if (!route) return <NotFoundPage />;
  return (
    <ErrorHandler fallback={<ErrorPage />} contentKey={key}>
      <RoutePage route={route} state={state} />
    </ErrorHandler>
  );
}

function RoutePage({ route, state }: { route: Route; state: unknown }) {
  const page = route.render(state);
  if (!route.needsInternet) return page;
  return (
    <ServerGuard>
      <SubjectGuard state={state}>{page}</SubjectGuard>
    </ServerGuard>
  );
}

/**
 * Shows a message instead of a page that needs the server while that is known to be out of reach. The page itself
 * isn't drawn anew when the connection changes.
 */
function ServerGuard({ children }: { children: ReactNode }) {
  const isNetworkConnected = useStore("isNetworkConnected");
  const appState = useStore("appState");
  // Before its first answer nothing is known: that counts as connected. The demo brings its own answers.
  const isOutOfReach = isNetworkConnected === false && !appState?.inDemoMode;
  return isOutOfReach ? <InternetRequiredPage /> : children;
}
