import type { Device } from "orvela_mobile/models/device";
import type { FeatureState } from "./feature_state";

/**
 * The longest time that a gate or valve needs to close, in milliseconds. If it is still "closing" after that, it may be
 * stuck, and the user must be able to move it.
 */
const LONGEST_CLOSING = 60_000;

/**
 * Returns the operation that opens a closed gate or valve, and closes it in any other state. It does nothing while the
 * device is closing, since the action "operate" would open it again.
 */
export function openOrClose(device: Device, feature: Pick<FeatureState, "flip">, otherwise?: string) {
  let changedAt = performance.now();
  device.on("change:status", () => {
    changedAt = performance.now();
  });
  const isOnClosedSide = () => {
    const status = device.get("status");
    return status === "closed" || (status === "closing" && performance.now() - changedAt < LONGEST_CLOSING);
  };
  return () => {
    const wasClosed = device.get("status") === "closed";
    const isGranted = () => isOnClosedSide() !== wasClosed;
    return feature.flip("operate", isGranted, { fetchModelWhenDone: true, otherwise });
  };
}
