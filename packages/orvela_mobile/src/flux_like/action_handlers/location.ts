import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { refresh, returnToDashboard } from "./refresh";

let pendingRefresh = Promise.resolve();

/** Resolves when the latest refresh of the building, which opens the dashboard, has ended. Never rejects. */
export function getPendingPromiseForRefreshLocationAndReturnToDashboard(): Promise<void> {
  return pendingRefresh;
}

/** Reloads the current building and opens the dashboard. The promise never rejects, so a spinner can wait for it. */
export function refreshLocationAndReturnToDashboard(): Promise<void> {
  Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD");
  return pendingRefresh;
}

Dispatch.on("LOCATION_CHANGE", (location) => setValueAtPath("appState.currentLocation", location));

Dispatch.on("REFRESH_LOCATION", () => {
  const location = Store.appState?.currentLocation;
  if (location) refresh(() => location.fetch());
});

Dispatch.on("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD", () => {
  const location = Store.appState?.currentLocation;
  if (!location) return;
  pendingRefresh = refresh(() => location.fetch()).then((isCurrent) => {
    if (isCurrent) returnToDashboard();
  });
});

Dispatch.on("LOCATION_UNREGISTER_THIRDPARTY", async (href) => {
  const location = Store.appState?.currentLocation;
  if (!location) return;
  try {
    await location.unregisterThirdParty(href);
    if (Store.appState?.currentLocation === location) await location.fetch();
  } catch (failure) {
    ErrorReporter.captureMistake(failure);
  }
});
