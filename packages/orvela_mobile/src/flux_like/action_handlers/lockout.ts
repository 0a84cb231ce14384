import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AUTH_LOCKOUT_MINUTES, LocalSettings } from "orvela_mobile/models/local_settings";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** Only one: a timer left over from an earlier lock-out would cut the next one short. */
const end = createRestartableTimer(() => Dispatch("AUTH_LOCKOUT_ENDED"));

/** Tells the screens whether too many attempts have locked the app lock, and plans the end of that. */
export function updateLockout() {
  const isLocked = LocalSettings.isAuthAttemptLockedOut();
  setValueAtPath("isAuthAttemptLockedOut", isLocked);
  if (isLocked) end.start(AUTH_LOCKOUT_MINUTES * 60_000);
  else end.cancel();
}

/** Until the timer ends it: whoever holds the phone can put its clock ahead. */
export function isLockedOut(): boolean {
  return Store.isAuthAttemptLockedOut || LocalSettings.isAuthAttemptLockedOut();
}
