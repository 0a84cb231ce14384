import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/** Each failure tells the user, so while the server answers but fails, the tries grow rarer. */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 5 * 60_000;

let pause = 0;
let failedAt = 0;

// Once the line is back the server deserves a new try.
Dispatch.on("NETWORK_CONNECTION_DOWN", () => {
  pause = 0;
});

/** For the connection check: a load that failed is made up for as soon as the server answers again. */
export function populateAfterFailure(): void {
  const { session, appState } = Store;
  if (!session || appState?.isAccountResting || !LocalSettings.isActivated()) return;
  if (session.isUpToDate() || session.isPopulating() || isPausing()) return;
  Dispatch("POPULATE_SESSION");
}

/** A phone's clock is often set right when the line comes back, and may then stand before the failure. */
function isPausing(): boolean {
  const timeSinceFailure = Date.now() - failedAt;
  return timeSinceFailure >= 0 && timeSinceFailure < pause;
}

export function planNextPopulate(isPopulated: boolean): void {
  failedAt = Date.now();
  if (isPopulated || !Store.isNetworkConnected) pause = 0;
  else pause = Math.min(pause * 2 || FIRST_PAUSE, LONGEST_PAUSE);
}
