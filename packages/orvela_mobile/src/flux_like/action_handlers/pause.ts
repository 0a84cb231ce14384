/** Handles pausing and resuming the app, and shows the app lock after a long pause. */
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history, type LocationStateForRoute } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { tellEventStream } from "orvela_mobile/tellEventStream";
import { showWebView } from "./showWebView";
import { changeUser } from "./user";

type EnrollingState = LocationStateForRoute<"/app/devices/add/enrolling-device">;

const MINUTE = 60_000;

/**
 * When the app was paused, by `performance.now()`. Users can't change this clock, but it may stop while the phone
 * sleeps.
 */
let pausedAt = 0;

Dispatch.on("APP_PAUSE", () => {
  // Keeps the time of the first event, since some native hosts send "APP_PAUSE" again when the app is resumed.
  if (!Store.isAppPaused) {
    pausedAt = performance.now();
    setValueAtPath("appLastPausedAt", Date.now());
  }
  setValueAtPath("isAppPaused", true);
  Dispatch("STOP_SONAVIK_LISTENER");
  tellEventStream((stream) => stream.pause());
});

Dispatch.on("APP_RESUME", () => {
  const needsRestart = Store.isAppPaused && LocalSettings.isActivated() && wasPausedForLong();
  setValueAtPath("isAppPaused", false);
  Dispatch("CHECK_NETWORK_STATUS");
  if (needsRestart) Dispatch("APP_SOFT_RESTART");
  else tellEventStream((stream) => stream.resume());
  showWebView();
});

Dispatch.on("APP_SOFT_RESTART", () => {
  const { appState } = Store;
  if (appState?.isAccountPaused && !appState.inDemoMode) {
    // Returns to the paused account only from the welcome page. Other signed-out pages stay open, so that the data
    // entered there isn't lost.
    if (history.location.pathname === "/welcome") changeUser();
    return;
  }
  setValueAtPath("userCancelledFingerprint", false);
  setValueAtPath("sonavik.listenOnStartupPending", true);
  if (LocalSettings.lockRequired() && !appState?.inDemoMode) {
    Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  } else {
    Dispatch("POPULATE_SESSION");
    Dispatch("START_SONAVIK_LISTENER_FROM_STARTUP");
  }
});

Dispatch.on("APP_REAUTHORIZE_FROM_RESUME", () => {
  setValueAtPath("appState.userAuthenticated", false);
  // Cancels and closes everything that would cover the app lock or prevent a new fingerprint prompt.
  Dispatch("CANCEL_FINGERPRINT");
  Dispatch("HIDE_SPINNER");
  closeAllDestroyableDialogs();
  clearHistoryAndPush("/");
});

function wasPausedForLong(): boolean {
  const limit = getLongestPause();
  const byClock = Date.now() - Number(Store.appLastPausedAt);
  // Also checks `performance.now()`, since the user can set the phone's clock back.
  return byClock < 0 || byClock > limit || performance.now() - pausedAt > limit;
}

function getLongestPause(): number {
  // Allows a long pause during a device's Wi-Fi set-up, since the user has to use other apps meanwhile.
  if (isWifiSetupOpen()) return 60 * MINUTE;
  // While the user is entering a code at the thermostat, allows a pause until the code expires. The app lock would
  // close this page, and that cancels the code.
  const { enrollable } = (history.location.state ?? {}) as Partial<EnrollingState>;
  const timeLeft = (enrollable?.get("expiresAt") ?? 0) - Number(Store.appLastPausedAt);
  // Allows at most ten minutes, since a code may be valid for a day and the app would stay unlocked.
  return Math.min(10 * MINUTE, Math.max(MINUTE, timeLeft));
}
