import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/**
 * The first pause between two attempts to load the session, in milliseconds. It doubles with each error from the
 * server, since every error is shown to the user.
 */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 5 * 60_000;

let pause = 0;
let failedAt = 0;

// Ends the pause when the connection is lost, so that the session is loaded as soon as the phone is online again.
Dispatch.on("NETWORK_CONNECTION_DOWN", () => {
  pause = 0;
});

/** Loads the session again if the previous attempt has failed. Called after each successful connection check. */
export function populateAfterFailure(): void {
  const { session, appState } = Store;
  if (!session || appState?.isAccountPaused || !LocalSettings.isActivated()) return;
  if (session.isUpToDate() || session.isPopulating() || isPausing()) return;
  Dispatch("POPULATE_SESSION");
}

/**
 * Whether it is too early for the next attempt to load the session. Ignores a negative time, since phones often
 * correct their clock when they are online again.
 */
function isPausing(): boolean {
  const timeSinceFailure = Date.now() - failedAt;
  return timeSinceFailure >= 0 && timeSinceFailure < pause;
}

export function planNextPopulate(isPopulated: boolean): void {
  failedAt = Date.now();
  if (isPopulated || !Store.isNetworkConnected) pause = 0;
  else pause = Math.min(pause * 2 || FIRST_PAUSE, LONGEST_PAUSE);
}
