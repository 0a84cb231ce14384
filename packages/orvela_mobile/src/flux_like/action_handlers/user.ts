/**
 * Switches between the three modes of the app: signed in to the phone's account, demo, and signed out. `changeUser`
 * changes the mode and stops all work of the previous one.
 *
 * |             | pages                                     | session                  | requests carry           |
 * |-------------|-------------------------------------------|--------------------------|--------------------------|
 * | the account | the app lock, "/app"                      | loads, polls and streams | its key                  |
 * | the demo    | "/app"                                    | answers by itself        | no key                   |
 * | nobody      | welcome, sign-in, sign-up, e-mails' links | stays empty              | the page's own key only  |
 *
 * The phone may have an account although the app is in the demo or signed out, after a link from an e-mail or a
 * forgotten password. The account is then paused: it keeps its key, PIN and settings, and no reply of the server
 * deletes them. It continues behind the app lock at the next start, at "Exit Demo", when the user goes back from the
 * link's page, and when the app is resumed on the welcome page after a pause of more than a minute. Without an app lock
 * it also continues if the link is refused. A new sign-in replaces it.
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
    // Restores these two values, since the native host reports them only when they change.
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
  // Whether a paused account was removed, such as in another tab. The signed-out page then stays open, so that its
  // form isn't reset.
  const hasLostNothing = appState?.isAccountPaused && !LocalSettings.isActivated();
  if (LocalSettings.getApiKey() !== knownKey && !isFollowingLink && !hasLostNothing) changeUser();
}
