import { history } from "orvela_mobile/history";

const isRouteBelow = (path: string) => history?.location.pathname.startsWith(path) ?? false;

export const currentlyConfiguring508 = () => isRouteBelow("/app/kv508/");
export const currentlyConfiguringZephlin = () => isRouteBelow("/app/zephlin/");

/**
 * Whether a wizard for a device's Wi-Fi is open. The phone may then be connected to the device's access point and
 * unable to reach the server.
 */
export const isWifiSetupOpen = () => currentlyConfiguring508() || currentlyConfiguringZephlin();
