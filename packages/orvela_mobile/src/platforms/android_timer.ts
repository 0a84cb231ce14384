import { browserTimer, type TimerImplementation } from "ov-components/utils/enqueueIn";
import { callBridge } from "./android_bridge";
import { deleteCallback, invokeCallback, isWaiting, registerCallback } from "./host_callbacks";

/** How late the native host's timer may be, in milliseconds. After that the browser's own timer is used. */
const PATIENCE = 1000;
/**
 * If the browser's own timer is late by more than this many milliseconds, the page was busy. The native host's timer
 * may then have called the page already, and the call is still queued.
 */
const BUSY_DELAY = 100;

let isHostSilent = false;

/**
 * Timers of the Android app, which also run while the web view is hidden. If the Android app doesn't call back, the
 * browser's own timer is used.
 */
export const androidTimer: TimerImplementation = {
  enqueue(func, ms) {
    if (isHostSilent) return browserTimer.enqueue(func, ms);
    const name = registerCallback(func);
    const deadline = performance.now() + ms + PATIENCE;
    callBridge("enqueueIn", name, ms);
    // biome-ignore lint/style/noRestrictedGlobals: replaces the native host's timer if the host doesn't call back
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
