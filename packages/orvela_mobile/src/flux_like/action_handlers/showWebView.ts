import { PlatformInterface } from "orvela_mobile/platform";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Not before the page that was chosen has been drawn: the user would see the one before. */
export function showWebView() {
  enqueueIn(() => PlatformInterface.showWebView(), 0);
}
