/** The life of the app: launch, pause and resume, log-in and log-out, demo mode. */
import * as ajaxHooks from "orvela_mobile/ajax_hooks";
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { endRun } from "orvela_mobile/endRun";
import { EventStream } from "orvela_mobile/event_stream";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { batchViewUpdates, clearHistoryAndPush, history } from "orvela_mobile/history";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Session } from "orvela_mobile/models/session";
import { PlatformInterface } from "orvela_mobile/platform";
import { fullVersion } from "orvela_mobile/version";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { updateLockout } from "./lockout";

const MINUTE = 60_000;

Dispatch.on("APP_LAUNCH", () => {
  Dispatch("INIT_CONNECTION_TRACKING");
  ajaxHooks.init();
  const backButtonListener = new BackButtonListener();
  BackButtonListener.setSingleton(backButtonListener);
  backButtonListener.startListening();
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.APP_PAUSE, () => Dispatch("APP_PAUSE"));
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.APP_RESUME, () => Dispatch("APP_RESUME"));
  Dispatch("START_LISTENING_TO_PLATFORM_EVENTS");
  Dispatch("START_LISTENING_TO_PLATFORM_BACK_BUTTON");
  PlatformInterface.appVersion ||= fullVersion.split("-")[0];

  Store.appState?.stopListening();
  setValueAtPath("appState", new AppState());
  setValueAtPath("session", new Session());
  if (LocalSettings.isActivated()) Dispatch("SETUP_LOCATION_POLLING");
  updateLockout();
  Dispatch("APP_MOUNT_VIEW");
  showWebView();
});

Dispatch.on("APP_RESET_PASSWORD_CODE", (code) => {
  clearHistoryAndPush("/reset-password");
  setValueAtPath("resetPasswordCode", code);
});

Dispatch.on("APP_TRANSFER_ACCOUNT_CODE", (code) => {
  clearHistoryAndPush("/transfer-account/user-info");
  setValueAtPath("transferAccountCode", code);
});

Dispatch.on("APP_TRANSFER_ACCOUNT_SUCCESS", (message) => {
  clearHistoryAndPush("/welcome");
  Dispatch("SHOW_TOAST", message);
});

Dispatch.on("APP_PAUSE", () => {
  setValueAtPath("isAppPaused", true);
  setValueAtPath("appLastPausedAt", Date.now());
  Dispatch("STOP_SONAVIK_LISTENER");
  EventStream.pause();
});

Dispatch.on("APP_RESUME", () => {
  setValueAtPath("isAppPaused", false);
  Dispatch("CHECK_NETWORK_STATUS");
  if (LocalSettings.isActivated() && wasPausedForLong()) Dispatch("APP_SOFT_RESTART");
  else EventStream.resume();
  showWebView();
});

Dispatch.on("APP_SOFT_RESTART", () => {
  setValueAtPath("userCancelledFingerprint", false);
  setValueAtPath("sonavik.listenOnStartupPending", true);
  if (LocalSettings.lockRequired() && !Store.appState?.inDemoMode) {
    Dispatch("APP_REAUTHORIZE_FROM_RESUME");
  } else {
    Dispatch("POPULATE_SESSION");
    Dispatch("START_SONAVIK_LISTENER_FROM_STARTUP");
  }
});

Dispatch.on("APP_REAUTHORIZE_FROM_RESUME", () => {
  setValueAtPath("appState.userAuthenticated", false);
  closeAllDestroyableDialogs();
  clearHistoryAndPush("/");
});

Dispatch.on("APP_LOG_IN", (mobileId, apiKey, setupStep, locale) => {
  if (setupStep === "signup_survey") return history.push("/signup/survey", { mobileId, apiKey });
  if (setupStep === "promo_code") return history.push("/signup/promo-code", { mobileId, apiKey });
  LocalSettings.setMobileIdAndApiKey(mobileId, apiKey);
  LocalSettings.setLocale(locale ?? undefined);
  setValueAtPath("appState.userAuthenticated", !LocalSettings.lockRequired());
  setValueAtPath("session", new Session());
  Dispatch("SETUP_LOCATION_POLLING");
  clearHistoryAndPush("/");
});

Dispatch.on("APP_LOG_OUT", ({ failedAuthentication = false } = {}) => {
  batchViewUpdates(() => {
    EventStream.end();
    if (failedAuthentication) Dispatch("CANCEL_FINGERPRINT");
    closeAllDestroyableDialogs();
    Store.appState?.stopListening();
    endRun();
    if (!failedAuthentication) signOutOnServer();
    ResourceMap.clearAll();
    Dispatch("TEARDOWN_LOCATION_POLLING");
    PlatformInterface.clearSessionCache();
    PlatformInterface.resetAppBadge();
    const locale = LocalSettings.getLocale();
    LocalSettings.clear();
    LocalSettings.setLocale(locale);

    // The host reports these two only when they change.
    const { isAppPaused, isScreenReaderRunning } = Store;
    resetStore();
    setValueAtPath("isAppPaused", isAppPaused);
    setValueAtPath("isScreenReaderRunning", isScreenReaderRunning);
    updateLockout();
    setValueAtPath("appState", new AppState());
    setValueAtPath("session", new Session());
    clearHistoryAndPush("/");
  });
});

Dispatch.on("APP_FIRST_DEMO_VISIT", () => {
  if (Store.appState) Store.appState.isFirstVisit = false;
});

Dispatch.on("SCREEN_READER_RUNNING_CHANGED", (isRunning) => {
  setValueAtPath("isScreenReaderRunning", isRunning);
});

/** After the other requests were aborted, so that it gets through, and before the credentials go. */
function signOutOnServer() {
  const { session } = Store;
  // Whatever comes of it: the user has left.
  session?.off("error");
  session?.destroy({ silent: true, quiet: true });
}

/** Not before the page that was chosen has been drawn: the user would see the one before. */
function showWebView() {
  enqueueIn(() => PlatformInterface.showWebView(), 0);
}

/** A device's Wi-Fi set-up sends the user to other apps for longer. */
function wasPausedForLong(): boolean {
  const limit = isWifiSetupOpen() ? 60 * MINUTE : MINUTE;
  return Boolean(Store.appLastPausedAt) && Date.now() - limit > Number(Store.appLastPausedAt);
}
