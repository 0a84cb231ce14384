import type { LocationStateForRoute, RoutePath } from "orvela_mobile/history";
import type { ReactNode } from "react";

interface RouteOptions<Path extends RoutePath> {
  path: Path;
  /** Whether the page is also shown for all paths below `path`. The page has its own routes for them. */
  isPrefix?: boolean;
  /** Whether the page is replaced by a message while the phone is offline. */
  needsInternet?: boolean;
  render(state: LocationStateForRoute<Path>): ReactNode;
}

/** A route: a path with its page. */
export type Route = Omit<RouteOptions<never>, "path" | "render"> & {
  path: RoutePath;
  render(state: unknown): ReactNode;
};

/**
 * Defines a route. Routes are grouped in the files of the folder `routes`. The arguments of `render` have the types
 * that `RouteToLocationStateMappings` declares for the path:
 *
 *     export const routes = [
 *       defineRoute({
 *         path: "/app/devices/details",
 *         needsInternet: true,
 *         render: ({ device }) => <DeviceDetails model={device} />,
 *       }),
 *     ];
 */
export const defineRoute = <Path extends RoutePath>(route: RouteOptions<Path>) => route as Route;

/** Whether `pathname` is equal to `path` or below it. */
export const isAtOrBelow = (pathname: string, path: string) =>
  pathname === path || pathname.startsWith(`${path}/`);

export const findRoute = (routes: readonly Route[], pathname: string) =>
  routes.find(({ path, isPrefix }) => (isPrefix ? isAtOrBelow(pathname, path) : pathname === path));
