import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { AUTH_LOCKOUT_MINUTES, LocalSettings } from "orvela_mobile/models/local_settings";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

/** Only one: a timer left over from an earlier lock-out would cut the next one short. */
const end = createRestartableTimer(() => Dispatch("AUTH_LOCKOUT_ENDED"));

/** Tells the screens whether too many attempts have locked the app lock, and plans the end of that. */
export function updateLockout() {
  const isLockedOut = LocalSettings.isAuthAttemptLockedOut();
  setValueAtPath("isAuthAttemptLockedOut", isLockedOut);
  if (isLockedOut) end.start(AUTH_LOCKOUT_MINUTES * 60_000);
  else end.cancel();
}
