/** Handles the launch of the app, links from e-mails, log-in and log-out. */
import * as ajaxHooks from "orvela_mobile/ajax_hooks";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle, RequestOptions } from "orvela_mobile/http/request";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { fullVersion } from "orvela_mobile/version";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { showWebView } from "./showWebView";
import { beginAccountRun, changeUser, openSignedOutPage, takeOverStoredUser } from "./user";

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
  beginAccountRun();
  Dispatch("APP_MOUNT_VIEW");
  showWebView();
});

Dispatch.on("APP_RESET_PASSWORD_CODE", (code) => {
  openSignedOutPage("/reset-password");
  setValueAtPath("resetPasswordCode", code);
});

Dispatch.on("APP_TRANSFER_ACCOUNT_CODE", (code) => {
  openSignedOutPage("/transfer-account/user-info");
  setValueAtPath("transferAccountCode", code);
});

Dispatch.on("APP_TRANSFER_ACCOUNT_SUCCESS", (message) => openSignedOutPage("/welcome", message));

Dispatch.on("APP_LOG_IN", (mobileId, apiKey, setupStep, locale) => {
  if (setupStep === "signup_survey") return history.push("/signup/survey", { mobileId, apiKey });
  if (setupStep === "promo_code") return history.push("/signup/promo-code", { mobileId, apiKey });
  changeUser({
    change() {
      // Signs out the previous user, unless the server has recognised the phone and has already replaced the old key.
      if (LocalSettings.getMobileId() !== String(mobileId)) signOutOnServer();
      // Deletes the stored values of the previous user, even if a slow native host hasn't sent them to the app yet.
      if (LocalSettings.isActivated() || !PlatformInterface.hasStoredValues()) forgetUser();
      LocalSettings.setMobileIdAndApiKey(mobileId, apiKey);
      LocalSettings.setLocale(locale ?? undefined);
    },
  });
});

Dispatch.on("APP_LOG_OUT", ({ failedAuthentication = false } = {}) => {
  // In the demo, "Log Out" returns to the account that was paused for the demo. This account stays signed in.
  if (Store.appState?.inDemoMode && LocalSettings.isActivated()) return changeUser();
  changeUser({
    change() {
      if (!failedAuthentication) signOutOnServer();
      forgetUser();
    },
  });
  PlatformInterface.resetAppBadge();
});

Dispatch.on("APP_FIRST_DEMO_VISIT", () => {
  if (Store.appState) Store.appState.isFirstVisit = false;
});

Dispatch.on("SCREEN_READER_RUNNING_CHANGED", (isRunning) => {
  setValueAtPath("isScreenReaderRunning", isRunning);
});

/**
 * Sign-out requests that didn't reach the server and must be repeated. Until then the server still accepts the
 * phone's key and sends notifications to the phone.
 */
const untoldSignOuts = new Set<RequestOptions>();

/**
 * Tells the server that the user has signed out. Must be called before the credentials are deleted. The request
 * continues even if the page is closed, and its failure isn't shown.
 */
function signOutOnServer() {
  if (!LocalSettings.isActivated()) return;
  const url = `${LocalSettings.getHost()}/mobile/session`;
  const headers = ajaxHooks.getCredentialHeaders(url);
  tellSignOut({ url, method: "DELETE", direct: true, keepalive: true, headers });
}

function tellSignOut(request: RequestOptions) {
  untoldSignOuts.delete(request);
  try {
    http.send(request).catch((failure: RequestHandle) => {
      if (failure.isLost()) untoldSignOuts.add(request);
    });
  } catch (error) {
    ErrorReporter.captureException(error);
  }
}

Dispatch.on("NETWORK_CONNECTION_UP", () => {
  for (const request of [...untoldSignOuts]) tellSignOut(request);
});

/** Deletes all stored values except for the server's address and the language. */
function forgetUser() {
  const locale = LocalSettings.getLocale();
  LocalSettings.clear();
  LocalSettings.setLocale(locale);
}
