import type { Device } from "orvela_mobile/models/device";

/** Of what opens and closes: tells whether it has come to its other side since, or is on its way there. */
export function watchForTurn(device: Device): () => boolean {
  const before = device.get("status");
  return () => {
    const status = device.get("status");
    const isOnClosedSide = status === "closed" || status === "closing";
    return status !== before && isOnClosedSide !== (before === "closed");
  };
}
