/** Who uses the app: its launch, log-in and log-out. */
import * as ajaxHooks from "orvela_mobile/ajax_hooks";
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { endRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { EventStream } from "orvela_mobile/event_stream";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { batchViewUpdates, clearHistoryAndPush, history } from "orvela_mobile/history";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Session } from "orvela_mobile/models/session";
import { PlatformInterface } from "orvela_mobile/platform";
import { fullVersion } from "orvela_mobile/version";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { updateLockout } from "./lockout";
import { showWebView } from "./showWebView";

/** The phone's key for the account that this run serves. */
let user: string | undefined;

Dispatch.on("APP_LAUNCH", () => {
  Dispatch("INIT_CONNECTION_TRACKING");
  ajaxHooks.init();
  const backButtonListener = new BackButtonListener();
  BackButtonListener.setSingleton(backButtonListener);
  backButtonListener.startListening();
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.APP_PAUSE, () => Dispatch("APP_PAUSE"));
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.APP_RESUME, () => Dispatch("APP_RESUME"));
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.STORED_VALUES_READ, takeOverStoredUser);
  Dispatch("START_LISTENING_TO_PLATFORM_EVENTS");
  Dispatch("START_LISTENING_TO_PLATFORM_BACK_BUTTON");
  PlatformInterface.appVersion ||= fullVersion.split("-")[0];

  Store.appState?.stopListening();
  beginRun();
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

Dispatch.on("APP_LOG_IN", (mobileId, apiKey, setupStep, locale) => {
  if (setupStep === "signup_survey") return history.push("/signup/survey", { mobileId, apiKey });
  if (setupStep === "promo_code") return history.push("/signup/promo-code", { mobileId, apiKey });
  changeUser(() => {
    // A link from an e-mail leads here on a phone that still holds another account, or whose host has yet to say so.
    if (LocalSettings.isActivated() || !PlatformInterface.hasStoredValues()) forgetUser();
    LocalSettings.setMobileIdAndApiKey(mobileId, apiKey);
    LocalSettings.setLocale(locale ?? undefined);
  });
});

Dispatch.on("APP_LOG_OUT", ({ failedAuthentication = false } = {}) => {
  const { session } = Store;
  changeUser(() => {
    if (!failedAuthentication) signOutOnServer(session);
    forgetUser();
  });
  PlatformInterface.resetAppBadge();
});

Dispatch.on("APP_FIRST_DEMO_VISIT", () => {
  if (Store.appState) Store.appState.isFirstVisit = false;
});

Dispatch.on("SCREEN_READER_RUNNING_CHANGED", (isRunning) => {
  setValueAtPath("isScreenReaderRunning", isRunning);
});

/** Ends all that was done for the user so far, and starts over with the one that the phone has after `change`. */
function changeUser(change: () => void) {
  batchViewUpdates(() => {
    endRun();
    // First of all: whatever fails after it, a log-out has taken the credentials away.
    change();
    EventStream.end();
    Dispatch("CANCEL_FINGERPRINT");
    Dispatch("STOP_SONAVIK_LISTENER");
    closeAllDestroyableDialogs();
    ResourceMap.clearAll();
    Dispatch("TEARDOWN_LOCATION_POLLING");

    // The host reports these two only when they change.
    const { isAppPaused, isScreenReaderRunning } = Store;
    Store.appState?.stopListening();
    resetStore();
    setValueAtPath("isAppPaused", isAppPaused);
    setValueAtPath("isScreenReaderRunning", isScreenReaderRunning);
    beginRun();
    clearHistoryAndPush("/");
  });
}

function beginRun() {
  user = LocalSettings.getApiKey();
  setValueAtPath("appState", new AppState());
  setValueAtPath("session", new Session());
  if (LocalSettings.isActivated()) Dispatch("SETUP_LOCATION_POLLING");
  updateLockout();
}

/** Before the credentials go. Nothing that comes later ends this request, and nobody hears of its outcome. */
function signOutOnServer(session: Session | null) {
  session?.off("error");
  try {
    const headers = ajaxHooks.getCredentialHeaders(LocalSettings.getHost());
    session?.destroy({ silent: true, direct: true, headers });
  } catch (error) {
    ErrorReporter.captureException(error);
  }
}

/** Everything that the phone has stored, but for its server and its language. */
function forgetUser() {
  const locale = LocalSettings.getLocale();
  LocalSettings.clear();
  LocalSettings.setLocale(locale);
}

/** A slow host hands over the account only after the start, and in a browser another tab may change it. */
function takeOverStoredUser() {
  const { appState, session, resetPasswordCode, transferAccountCode } = Store;
  const isFollowingLink = resetPasswordCode || transferAccountCode;
  if (LocalSettings.getApiKey() === user || isFollowingLink) return;
  changeUser(() => {
    if (appState?.inDemoMode) session?.destroy();
  });
}
