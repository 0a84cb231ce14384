import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { planNextPopulate } from "./populateAfterFailure";
import { refresh, returnToDashboard } from "./refresh";

let pendingRefresh = Promise.resolve();

/** Resolves when the latest refresh of the session, which opens the dashboard, has ended. Never rejects. */
export function getPendingPromiseForRefreshSessionAndReturnToDashboard(): Promise<void> {
  return pendingRefresh;
}

/** Reloads the session and opens the dashboard. The promise never rejects, so a spinner can wait for it. */
export function refreshSessionAndReturnToDashboard(): Promise<void> {
  Dispatch("REFRESH_SESSION_AND_RETURN_TO_DASHBOARD");
  return pendingRefresh;
}

Dispatch.on("POPULATE_SESSION", async () => {
  const { session } = Store;
  if (!session) return;
  const releasePolling = holdPolling();
  const isPopulated = await session.populate().then(
    () => true,
    (failure) => {
      ErrorReporter.captureMistake(failure);
      return false;
    },
  );
  releasePolling();
  if (Store.session !== session) return;
  planNextPopulate(isPopulated);
  if (isPopulated) Dispatch("SESSION_POPULATED");
});

Dispatch.on("FAST_POPULATE_SESSION", () => {
  Store.session?.populate().catch(ErrorReporter.captureMistake);
});

Dispatch.on("SESSION_POPULATED", () => {
  if (Store.appState?.inDemoMode) return;
  Dispatch("PUBLISH_SETTINGS_TO_SERVER");
  Dispatch("OBTAIN_PUSH_NOTIFICATION_TOKEN");
  Dispatch("SHOW_NEWS_FROM_STARTUP");
  Dispatch("SHOW_CHOICES");
});

Dispatch.on("SHOW_CHOICES", () => setValueAtPath("forceChoiceDialogOpen", true));

Dispatch.on("REFRESH_SESSION_AND_RETURN_TO_DASHBOARD", () => {
  const { session } = Store;
  if (!session) return;
  pendingRefresh = refresh(() => session.populate()).then((isCurrent) => {
    if (!isCurrent) return;
    // Opens the list of buildings if the user has several.
    if (session.hasMultipleLocations()) Store.appState?.resetCurrentLocation();
    returnToDashboard();
  });
});
