import type { Device } from "orvela_mobile/models/device";

/**
 * Returns a function that tells whether a gate or valve has opened or closed, or started to, since `watchForTurn` was
 * called.
 */
export function watchForTurn(device: Device): () => boolean {
  const before = device.get("status");
  return () => {
    const status = device.get("status");
    const isOnClosedSide = status === "closed" || status === "closing";
    return status !== before && isOnClosedSide !== (before === "closed");
  };
}
