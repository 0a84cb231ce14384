import { buildSettings } from "orvela_mobile/build_settings";
import { showHostChooser } from "orvela_mobile/components/Dialogs/HostChooser";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { fullVersion } from "orvela_mobile/version";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/** The end of the tap on the last digit would close a dialog that is there already. */
const TAP_END = 50;

/** What developers type on the activation pad. The codes are shorter than those that activate a phone. */
export function answerDeveloperCode(typed: string) {
  if (typed === buildSettings.hostChooserCode) {
    // This pad is in reach of whoever finds a locked phone. Another server would soon be told the account's key.
    if (!LocalSettings.isActivated()) enqueueIn(showHostChooser, TAP_END);
  } else if (typed === buildSettings.versionCode) globalThis.alert(fullVersion);
}
