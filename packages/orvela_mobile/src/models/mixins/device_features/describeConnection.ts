import { getTexts } from "ov-components/Locales/getTexts";
import { device as texts } from "ov-components/Locales/sections/orvela_mobile/models/device";

/** The status of a camera, which the server tells as a yes or no. */
export function describeConnection(isConnected: boolean | undefined): string {
  const { connected, disconnected } = getTexts(texts);
  return isConnected ? connected : disconnected;
}
