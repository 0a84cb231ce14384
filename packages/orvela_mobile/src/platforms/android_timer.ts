import { browserTimer, type TimerImplementation } from "ov-components/utils/enqueueIn";
import { callBridge } from "./android_bridge";
import { deleteCallback, invokeCallback, isWaiting, registerCallback } from "./host_callbacks";

/** How late the host may be before the page's own timer takes over, in milliseconds. */
const PATIENCE = 1000;
/**
 * In milliseconds. If the page's own timer is later than this, the page was busy, and the host's call may still be
 * queued.
 */
const BUSY_DELAY = 100;

let isHostSilent = false;

/** Uses the host's timer, which also runs while the web view is hidden, and the page's own if the host doesn't call back. */
export const androidTimer: TimerImplementation = {
  enqueue(func, ms) {
    if (isHostSilent) return browserTimer.enqueue(func, ms);
    const name = registerCallback(func);
    const deadline = performance.now() + ms + PATIENCE;
    callBridge("enqueueIn", name, ms);
    // biome-ignore lint/style/noRestrictedGlobals: the whole app would stand still with a host that forgets.
    setTimeout(() => {
      isHostSilent ||= isWaiting(name) && performance.now() - deadline < BUSY_DELAY;
      invokeCallback(name);
    }, ms + PATIENCE);
    return name;
  },
  cancel(ref) {
    if (typeof ref === "string") deleteCallback(ref);
    else browserTimer.cancel(ref);
  },
};
