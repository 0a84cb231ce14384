import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { batchViewUpdates, clearHistoryAndPush } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { updateLockout } from "./lockout";

/** Unlocks the app, cancels the fingerprint prompt and resets the failed attempts. */
export function unlock() {
  // Renders only after all changes. The lock screen would otherwise start a new fingerprint prompt before it closes.
  batchViewUpdates(() => {
    Dispatch("CANCEL_FINGERPRINT");
    LocalSettings.clearFailedAuthAttempts();
    updateLockout();
    setValueAtPath("appState.userAuthenticated", true);
    clearHistoryAndPush("/app");
  });
}
