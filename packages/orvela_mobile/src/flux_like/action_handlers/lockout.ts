import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AUTH_LOCKOUT_MINUTES, LocalSettings } from "orvela_mobile/models/local_settings";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** The timer that ends a lock-out. It starts anew with each lock-out, so that each lasts for the full time. */
const end = createRestartableTimer(() => Dispatch("AUTH_LOCKOUT_ENDED"));

/** Updates whether too many failed attempts have blocked the app lock, and schedules the end of the block. */
export function updateLockout() {
  const isLocked = LocalSettings.isAuthAttemptLockedOut();
  setValueAtPath("isAuthAttemptLockedOut", isLocked);
  if (isLocked) end.start(AUTH_LOCKOUT_MINUTES * 60_000);
  else end.cancel();
}

/**
 * Whether the app lock is blocked. Also checks the store, which a timer updates, because the user could change the
 * phone's clock.
 */
export function isLockedOut(): boolean {
  return Store.isAuthAttemptLockedOut || LocalSettings.isAuthAttemptLockedOut();
}
