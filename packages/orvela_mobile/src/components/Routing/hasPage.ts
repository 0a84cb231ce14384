import type { RoutePath } from "orvela_mobile/history";
import { findRoute, type Route } from "./route";

let routes: readonly Route[] = [];

/** Called by the route table. Screens ask here, since the table imports them. */
export function announceRoutes(allRoutes: readonly Route[]) {
  routes = allRoutes;
}

/** Whether a button or menu item may lead there: what has no page yet isn't offered. */
export const hasPage = (path: RoutePath) => findRoute(routes, path) !== undefined;
