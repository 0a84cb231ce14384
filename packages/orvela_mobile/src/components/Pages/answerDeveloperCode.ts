import { buildSettings } from "orvela_mobile/build_settings";
import { showHostChooser } from "orvela_mobile/components/Dialogs/HostChooser";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { fullVersion } from "orvela_mobile/version";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/**
 * How long to wait after the code's last digit before a dialog opens, in milliseconds. The end of the tap on this
 * digit would otherwise close the dialog.
 */
const TAP_END = 50;

/** Handles codes for developers, which are entered like activation codes but are shorter. */
export function answerDeveloperCode(typed: string) {
  if (typed === buildSettings.hostChooserCode) {
    // Lets the user choose another server only if the phone has no account. This keypad can also be reached while the
    // app is locked, and the other server would then get the account's key.
    if (!LocalSettings.isActivated()) enqueueIn(showHostChooser, TAP_END);
  } else if (typed === buildSettings.versionCode) globalThis.alert(fullVersion);
}
