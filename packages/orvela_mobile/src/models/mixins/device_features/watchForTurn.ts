import type { Device } from "orvela_mobile/models/device";

/**
 * For gates and valves. Returns a function that tells whether the device has opened or closed since this call, or has
 * started to.
 */
export function watchForTurn(device: Device): () => boolean {
  const before = device.get("status");
  return () => {
    const status = device.get("status");
    const isOnClosedSide = status === "closed" || status === "closing";
    return status !== before && isOnClosedSide !== (before === "closed");
  };
}
