import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "./dispatch";
import { holdPolling } from "./holdPolling";

/**
 * Keeps polls away from what the user changes over some time, until `end` is called. That tells whether the change may
 * still be sent: after a log-out it would go out without credentials. `finish` is to end the edit at once, since whoever
 * puts the phone away right after a change means it.
 */
export function beginEdit(finish: () => void) {
  const owner = {};
  Dispatch.on("APP_PAUSE", finish, owner);
  let isStillSignedIn = true;
  const forget = stopAtEndOfRun(() => {
    isStillSignedIn = false;
  });
  const releasePolling = holdPolling();
  return {
    end() {
      Dispatch.off(null, null, owner);
      forget();
      releasePolling();
      return isStillSignedIn;
    },
  };
}
