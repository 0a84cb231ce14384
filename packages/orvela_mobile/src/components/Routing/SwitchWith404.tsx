import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { NotFoundPage } from "orvela_mobile/components/Pages/NotFoundPage";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { ReactNode } from "react";
import { InternetRequiredRoute } from "./InternetRequiredRoute";
import { findRoute, type Route } from "./route";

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
      {route.needsInternet ? (
        <InternetRequiredRoute>{() => route.render(state)}</InternetRequiredRoute>
      ) : (
        <PlainRoute>{() => route.render(state)}</PlainRoute>
      )}
    </ErrorHandler>
  );
}

/** Draws the row inside of the error boundary above it. */
function PlainRoute({ children }: { children: () => ReactNode }) {
  return children();
}
