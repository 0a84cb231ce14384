import { PlatformInterface } from "orvela_mobile/platform";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Shows the web view after the new page was rendered, so that the previous one isn't visible for a moment. */
export function showWebView() {
  enqueueIn(() => PlatformInterface.showWebView(), 0);
}
