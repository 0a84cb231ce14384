import { Formatter } from "orvela_mobile/formatter";
import type { Location } from "orvela_mobile/models/location";
import { getTexts } from "ov-components/Locales/getTexts";
import { polling } from "ov-components/Locales/sections/orvela_mobile/utils/polling";
import { template } from "ov-components/Locales/template";

/**
 * Returns a text that says when the building was last loaded. Returns undefined if the app only has the building's
 * data from an earlier start. The app then repeatedly tries to load the session, and each failure shows a message.
 */
export function describeAge(location: Location): string | undefined {
  const { loadedAt } = location;
  if (!loadedAt) return undefined;
  const values = { building: location.get("name") ?? "", time: Formatter.getFriendlyTimestamp(loadedAt) };
  return template(getTexts(polling).noNewsTemplate, values);
}
