import { getTexts } from "ov-components/Locales/getTexts";
import { device as texts } from "ov-components/Locales/sections/orvela_mobile/models/device";

/** Returns "Connected" or "Disconnected" in the user's language, as the status of a camera. */
export function describeConnection(isConnected: boolean | undefined): string {
  const { connected, disconnected } = getTexts(texts);
  return isConnected ? connected : disconnected;
}
