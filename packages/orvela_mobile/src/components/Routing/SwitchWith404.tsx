import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { InternetRequiredPage } from "orvela_mobile/components/Pages/InternetRequiredPage";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { ReactNode } from "react";
import { makeLoaderComponent } from "./Loading";
import { findRoute, type Route } from "./route";
import { SubjectGuard } from "./SubjectGuard";

const NotFoundPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/NotFoundPage").then((module) => module.NotFoundPage),
);

/**
 * Shows the page of the first route that matches the current path. If two routes have the same page, it stays mounted
 * when the path changes between them, and keeps its state.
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

/** Replaces a page that needs the server by a message while the phone is offline. */
function ServerGuard({ children }: { children: ReactNode }) {
  const isNetworkConnected = useStore("isNetworkConnected");
  const appState = useStore("appState");
  // Undefined means that the connection hasn't been checked yet, which counts as online. The demo needs no server.
  const isOutOfReach = isNetworkConnected === false && !appState?.inDemoMode;
  return isOutOfReach ? <InternetRequiredPage /> : children;
}
