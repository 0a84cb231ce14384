import type { Device } from "orvela_mobile/models/device";
import { ActivateLock, LockLock, UnlockLock } from "orvela_mobile/models/mixins/device_features";

/** Locks differ in what they let the app do: each has one control, or none. */
export function chooseLockControl(device: Device) {
  const isLocked = device.hasFeature(LockLock) && device.get("isLocked");
  if (device.hasFeature(LockLock) && device.hasFeature(UnlockLock)) {
    return isLocked || device.get("isUnlocked") ? "LockAndUnlock" : "LockLockButton";
  }
  if (!device.hasFeature(ActivateLock)) return undefined;
  if (!device.hasFeature(LockLock) || device.get("isActivatable")) return "ActivateLockButton";
  return isLocked ? undefined : "LockLockButton";
}
