import { buildSettings } from "orvela_mobile/build_settings";
import { fullVersion } from "orvela_mobile/version";

/** What developers type on the activation pad. The codes are shorter than those that activate a phone. */
export function answerDeveloperCode(typed: string) {
  if (typed === buildSettings.versionCode) globalThis.alert(fullVersion);
}
