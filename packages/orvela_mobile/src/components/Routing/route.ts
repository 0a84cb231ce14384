import type { LocationStateForRoute, RoutePath } from "orvela_mobile/history";
import type { ReactNode } from "react";

interface RouteOptions<Path extends RoutePath> {
  path: Path;
  /** Every path below belongs to the page too, which has a table of its own for them. */
  isPrefix?: boolean;
  /** Without a connection to the server, outside demo mode, a message stands in place of the page. */
  needsInternet?: boolean;
  render(state: LocationStateForRoute<Path>): ReactNode;
}

/** One row of a route table. */
export type Route = Omit<RouteOptions<never>, "path" | "render"> & {
  path: RoutePath;
  render(state: unknown): ReactNode;
};

/**
 * A row of the route table. It stands with the rows of its group in a file below `routes`, and is checked to ask
 * for no other arguments than those that its path is pushed with (`RouteToLocationStateMappings`):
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

/** Whether `pathname` is `path` or lies below it. */
export const isAtOrBelow = (pathname: string, path: string) =>
  pathname === path || pathname.startsWith(`${path}/`);

export const findRoute = (routes: readonly Route[], pathname: string) =>
  routes.find(({ path, isPrefix }) => (isPrefix ? isAtOrBelow(pathname, path) : pathname === path));
