/**
 * Every route that can be navigated to, with the page arguments that it needs; `undefined` for none.
 * A group of pages declares its own routes beside its rows of the route table.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the route groups.
export interface RouteToLocationStateMappings {}

export type RoutePath = keyof RouteToLocationStateMappings & string;

export type LocationStateForRoute<Path extends RoutePath> = RouteToLocationStateMappings[Path];

/** The arguments that follow the path in a navigation: none, an optional record or a required one. */
export type LocationStateArguments<Path extends RoutePath> = [LocationStateForRoute<Path>] extends [undefined]
  ? []
  : undefined extends LocationStateForRoute<Path>
    ? [state?: LocationStateForRoute<Path>]
    : [state: LocationStateForRoute<Path>];
