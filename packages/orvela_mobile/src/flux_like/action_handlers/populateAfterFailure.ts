import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/** The pause between attempts grows while the server answers with errors, since each one is shown to the user. */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 5 * 60_000;

let pause = 0;
let failedAt = 0;

// After a lost connection the first attempt is made without a pause.
Dispatch.on("NETWORK_CONNECTION_DOWN", () => {
  pause = 0;
});

/** Called by the connection check. Loads the session again if that has failed before. */
export function populateAfterFailure(): void {
  const { session, appState } = Store;
  if (!session || appState?.isAccountPaused || !LocalSettings.isActivated()) return;
  if (session.isUpToDate() || session.isPopulating() || isPausing()) return;
  Dispatch("POPULATE_SESSION");
}

/** Phones often correct their clock when the connection is back, so the time since the failure may be negative. */
function isPausing(): boolean {
  const timeSinceFailure = Date.now() - failedAt;
  return timeSinceFailure >= 0 && timeSinceFailure < pause;
}

export function planNextPopulate(isPopulated: boolean): void {
  failedAt = Date.now();
  if (isPopulated || !Store.isNetworkConnected) pause = 0;
  else pause = Math.min(pause * 2 || FIRST_PAUSE, LONGEST_PAUSE);
}
