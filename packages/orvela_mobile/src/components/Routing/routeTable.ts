import { isAtOrBelow, type Route } from "./route";

/** All routes, from the files of the folder `routes`. */
const groups = import.meta.glob<readonly Route[]>("./routes/*.tsx", { eager: true, import: "routes" });

const allRoutes = Object.values(groups).flat();

/** The routes of signed-in pages. */
export const appRoutes = allRoutes.filter(({ path }) => isAtOrBelow(path, "/app"));

export const signedOutRoutes = allRoutes.filter(({ path }) => !isAtOrBelow(path, "/app"));
