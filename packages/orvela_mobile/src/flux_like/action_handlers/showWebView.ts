import { PlatformInterface } from "orvela_mobile/platform";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/**
 * Asks the native host to show the web view after the new page was rendered. The previous page would otherwise flash
 * up.
 */
export function showWebView() {
  enqueueIn(() => PlatformInterface.showWebView(), 0);
}
