/**
 * Whom the app works for: the account on the phone, the demo or nobody. `changeUser` leads from one to the next, and
 * ends whatever was started before.
 *
 * |             | pages                                     | session                  | requests carry           |
 * |-------------|-------------------------------------------|--------------------------|--------------------------|
 * | the account | the app lock, "/app"                      | loads, polls and streams | its key                  |
 * | the demo    | "/app"                                    | answers by itself        | no key                   |
 * | nobody      | welcome, sign-in, sign-up, e-mails' links | stays empty              | the page's own key only  |
 *
 * The phone may hold an account while the app works for the demo or for nobody: an e-mail's link or a forgotten
 * password has led away from it. Then the account rests. It keeps its key, its PIN and its settings, and no answer of
 * the service takes them away. It wakes up behind its lock: at the next start, at "Exit Demo", when somebody goes back
 * from an e-mail's link, and when the welcome page is looked at again after more than a minute; without a lock also when
 * the link is refused. A sign-in takes its place.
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
  /** Takes credentials away, or stores others. */
  change?: () => void;
  /** Starts over; without it for the account that the phone then holds. */
  begin?: () => void;
  page?: "/" | SignedOutPage;
}

/** The phone's key for the account that it held when the run began. */
let knownKey: string | undefined;

/** Ends all that was done for whoever has used the app so far, and starts over. */
export function changeUser({ change, begin = beginAccountRun, page = "/" }: UserChange = {}) {
  batchViewUpdates(() => {
    const { appState, isAppPaused, isScreenReaderRunning } = Store;
    endRun();
    // First of all: whatever fails after it, a log-out has taken the credentials away.
    change?.();
    tellEventStream((stream) => stream.end());
    Dispatch("CANCEL_FINGERPRINT");
    Dispatch("STOP_SONAVIK_LISTENER");
    closeAllDestroyableDialogs();
    ResourceMap.clearAll();
    Dispatch("TEARDOWN_LOCATION_POLLING");
    appState?.stopListening();
    resetStore();
    // The host reports these two only when they change.
    setValueAtPath("isAppPaused", isAppPaused);
    setValueAtPath("isScreenReaderRunning", isScreenReaderRunning);
    begin();
    clearHistoryAndPush(page);
  });
}

/** The one way from an account to the pages of signed-out people, but for a log-out. */
export function openSignedOutPage(page: SignedOutPage, message?: unknown) {
  changeUser({ begin: () => beginRun(new AppState({ isAccountResting: true })), page });
  if (typeof message === "string") Dispatch("SHOW_TOAST", message);
}

export function beginAccountRun() {
  const appState = new AppState();
  beginRun(appState);
  if (LocalSettings.isActivated() && !appState.isAccountResting) Dispatch("SETUP_LOCATION_POLLING");
}

export function beginRun(appState: AppState, session = new Session()) {
  knownKey = LocalSettings.getApiKey();
  setValueAtPath("appState", appState);
  setValueAtPath("session", session);
  updateLockout();
}

/** A slow host hands over the account only after the start, and in a browser another tab may change it. */
export function takeOverStoredUser() {
  const { appState, resetPasswordCode, transferAccountCode } = Store;
  const isFollowingLink = resetPasswordCode || transferAccountCode;
  // Refused in another tab, for example: whoever fills in the sign-in form here need not begin anew.
  const hasLostNothing = appState?.isAccountResting && !LocalSettings.isActivated();
  if (LocalSettings.getApiKey() !== knownKey && !isFollowingLink && !hasLostNothing) changeUser();
}
