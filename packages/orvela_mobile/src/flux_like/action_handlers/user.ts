/**
 * Switches between the three modes of the app: signed in, demo and signed out. `changeUser` changes the mode and stops
 * all work of the previous mode.
 *
 * | mode       | pages                                         | data            | requests contain      |
 * |------------|-----------------------------------------------|-----------------|-----------------------|
 * | signed in  | the app lock and "/app"                       | from the server | the account's API key |
 * | demo       | "/app"                                        | samples         | no API key            |
 * | signed out | welcome, sign-in, sign-up, links from e-mails | none            | no API key            |
 *
 * At the end of a sign-up, requests contain the new account's API key although nobody is signed in yet.
 *
 * An account that is stored on the phone is paused during the demo and on signed-out pages, for example after the user
 * has opened a link from an e-mail. It keeps its API key, PIN and settings, whatever the server replies. A new sign-in
 * replaces the account. Otherwise the app returns to it, and first shows the app lock if there is one:
 *
 * - when the app is started again
 * - when the user taps "Exit Demo"
 * - when the user goes back from the page that a link has opened
 * - when the app is resumed on the welcome page after more than a minute
 * - when the server refuses a link, but only if there is no app lock
 */
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { endRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { batchViewUpdates, clearHistoryAndPush } from "orvela_mobile/history";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Session } from "orvela_mobile/models/session";
import { tellEventStream } from "orvela_mobile/tellEventStream";
import { updateLockout } from "./lockout";

type SignedOutPage = "/welcome" | "/reset-password" | "/transfer-account/user-info";

interface UserChange {
  /** Deletes the stored credentials, or replaces them. */
  change?: () => void;
  /** Starts the new mode of the app. By default, starts the account whose credentials are stored. */
  begin?: () => void;
  page?: "/" | SignedOutPage;
}

/** The API key that was stored when the current mode was started. */
let knownKey: string | undefined;

/** Stops everything that runs for the current user or demo, and starts the next mode. */
export function changeUser({ change, begin = beginAccountRun, page = "/" }: UserChange = {}) {
  batchViewUpdates(() => {
    const { appState, isAppPaused, isScreenReaderRunning } = Store;
    endRun();
    // Changes the credentials first, so that a log-out deletes them even if something below throws.
    change?.();
    tellEventStream((stream) => stream.end());
    Dispatch("CANCEL_FINGERPRINT");
    Dispatch("STOP_SONAVIK_LISTENER");
    closeAllDestroyableDialogs();
    ResourceMap.clearAll();
    Dispatch("TEARDOWN_LOCATION_POLLING");
    appState?.stopListening();
    resetStore();
    // Restores `isAppPaused` and `isScreenReaderRunning`, since the native host reports them only when they change.
    setValueAtPath("isAppPaused", isAppPaused);
    setValueAtPath("isScreenReaderRunning", isScreenReaderRunning);
    begin();
    clearHistoryAndPush(page);
  });
}

/**
 * Opens a signed-out page and pauses the account instead of logging out. Signed-out pages must only be opened this
 * way.
 */
export function openSignedOutPage(page: SignedOutPage, message?: unknown) {
  changeUser({ begin: () => beginRun(new AppState({ isAccountPaused: true })), page });
  if (typeof message === "string") Dispatch("SHOW_TOAST", message);
}

export function beginAccountRun() {
  const appState = new AppState();
  beginRun(appState);
  if (LocalSettings.isActivated() && !appState.isAccountPaused) Dispatch("SETUP_LOCATION_POLLING");
}

export function beginRun(appState: AppState, session = new Session()) {
  knownKey = LocalSettings.getApiKey();
  setValueAtPath("appState", appState);
  setValueAtPath("session", session);
  updateLockout();
}

/**
 * Switches to the stored account if it has changed. A slow native host provides the stored values only after the
 * start, and another browser tab may change them.
 */
export function takeOverStoredUser() {
  const { appState, resetPasswordCode, transferAccountCode } = Store;
  const isFollowingLink = resetPasswordCode || transferAccountCode;
  // Whether only a paused account was removed, for example in another tab. This doesn't affect the signed-out page,
  // which stays open so that the user's entries aren't lost.
  const hasLostNothing = appState?.isAccountPaused && !LocalSettings.isActivated();
  if (LocalSettings.getApiKey() !== knownKey && !isFollowingLink && !hasLostNothing) changeUser();
}
