import { browserTimer, type TimerImplementation } from "ov-components/utils/enqueueIn";
import { callBridge } from "./android_bridge";
import { deleteCallback, invokeCallback, isWaiting, registerCallback } from "./host_callbacks";

/** How late the native host's timer may be before the browser's own timer takes over, in milliseconds. */
const PATIENCE = 1000;
/**
 * If the browser's own timer is late by more than this many milliseconds, the page was busy. The native host's call
 * may then still be queued.
 */
const BUSY_DELAY = 100;

let isHostSilent = false;

/**
 * Uses the native host's timer, which also runs while the web view is hidden. If the host doesn't call back, the
 * browser's own timer is used.
 */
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
