import type { Device } from "orvela_mobile/models/device";
import { ActivateLock, LockLock, UnlockLock } from "orvela_mobile/models/mixins/device_features";

/** Chooses the control for a lock according to the actions that it supports. */
export function chooseLockControl(device: Device) {
  const isLocked = device.hasFeature(LockLock) && device.get("isLocked");
  if (device.hasFeature(LockLock) && device.hasFeature(UnlockLock)) {
    return isLocked || device.get("isUnlocked") ? "LockAndUnlock" : "LockLockButton";
  }
  if (!device.hasFeature(ActivateLock)) return undefined;
  if (!device.hasFeature(LockLock) || device.get("isActivatable")) return "ActivateLockButton";
  return isLocked ? undefined : "LockLockButton";
}
