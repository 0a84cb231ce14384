import { Formatter } from "orvela_mobile/formatter";
import type { Location } from "orvela_mobile/models/location";
import { getTexts } from "ov-components/Locales/getTexts";
import { polling } from "ov-components/Locales/sections/orvela_mobile/utils/polling";
import { template } from "ov-components/Locales/template";

/** Since when a building hasn't been read. Who has only what an earlier start has left hears of each attempt to load it. */
export function describeAge(location: Location): string | undefined {
  const { toldAt } = location;
  if (!toldAt) return undefined;
  const values = { building: location.get("name") ?? "", time: Formatter.getFriendlyTimestamp(toldAt) };
  return template(getTexts(polling).noNewsTemplate, values);
}
