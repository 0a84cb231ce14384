import { history } from "orvela_mobile/history";

const isRouteBelow = (path: string) => history?.location.pathname.startsWith(path) ?? false;

export const currentlyConfiguring508 = () => isRouteBelow("/app/kv508/");
export const currentlyConfiguringZephlin = () => isRouteBelow("/app/zephlin/");

/** The phone may be joined to a device's own access point now, where the server can't be reached. */
export const isWifiSetupOpen = () => currentlyConfiguring508() || currentlyConfiguringZephlin();
