import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { batchViewUpdates, clearHistoryAndPush } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { updateLockout } from "./lockout";

/** For whoever has passed the lock: the other way to pass it closes, and failed tries are forgiven. */
export function unlock() {
  // As one change: the lock screen would else ask for the next fingerprint on its way out.
  batchViewUpdates(() => {
    Dispatch("CANCEL_FINGERPRINT");
    LocalSettings.clearFailedAuthAttempts();
    updateLockout();
    setValueAtPath("appState.userAuthenticated", true);
    clearHistoryAndPush("/app");
  });
}
