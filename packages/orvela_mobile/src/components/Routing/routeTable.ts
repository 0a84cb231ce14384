import { isAtOrBelow, type Route } from "./route";

/** Each file of `routes` holds the rows of one group of pages: a new page comes with its row. */
const groups = import.meta.glob<readonly Route[]>("./routes/*.tsx", { eager: true, import: "routes" });

const allRoutes = Object.values(groups).flat();

/** Pages of signed-in people. */
export const appRoutes = allRoutes.filter(({ path }) => isAtOrBelow(path, "/app"));

export const signedOutRoutes = allRoutes.filter(({ path }) => !isAtOrBelow(path, "/app"));
