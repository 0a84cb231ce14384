/** What happens while the app is out of sight, and what a return after a while asks for. */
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

/** By the page's own clock, which nobody can set, but which may stand still while the phone sleeps. */
let pausedAt = 0;

Dispatch.on("APP_PAUSE", () => {
  // A host may say it again on the way back.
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
  if (appState?.isAccountResting && !appState.inDemoMode) {
    // What somebody has begun to fill in stays: they were away to fetch the rest, and nothing there needs the lock.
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
  // Nothing of before may lie over the lock, nor keep it from asking for a fingerprint.
  Dispatch("CANCEL_FINGERPRINT");
  Dispatch("HIDE_SPINNER");
  closeAllDestroyableDialogs();
  clearHistoryAndPush("/");
});

function wasPausedForLong(): boolean {
  const limit = getLongestPause();
  const byClock = Date.now() - Number(Store.appLastPausedAt);
  // Whoever holds the phone can set its clock back, also to before the pause.
  return byClock < 0 || byClock > limit || performance.now() - pausedAt > limit;
}

function getLongestPause(): number {
  // A device's Wi-Fi set-up sends the user to other apps for longer.
  if (isWifiSetupOpen()) return 60 * MINUTE;
  // A code is typed in at the thermostat, and cancelled if the lock takes its page away.
  const { enrollable } = (history.location.state ?? {}) as Partial<EnrollingState>;
  const timeLeft = (enrollable?.get("expiresAt") ?? 0) - Number(Store.appLastPausedAt);
  // However long the service lets a code hold, an unlocked phone isn't left lying about for that.
  return Math.min(10 * MINUTE, Math.max(MINUTE, timeLeft));
}
