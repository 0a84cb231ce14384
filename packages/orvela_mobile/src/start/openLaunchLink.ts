import { isAtOrBelow } from "orvela_mobile/components/Routing/route";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { PlatformInterface } from "orvela_mobile/platform";
import { QueryParams } from "ov-components/QueryParams";

/** Opens the page of the link that has started the app, if there is one, such as a link from an e-mail. */
export function openLaunchLink() {
  const resetPasswordCode = QueryParams.resetPasswordCode();
  const transferAccountCode = QueryParams.transferAccountCode();
  if (resetPasswordCode) Dispatch("APP_RESET_PASSWORD_CODE", resetPasswordCode);
  else if (transferAccountCode) Dispatch("APP_TRANSFER_ACCOUNT_CODE", transferAccountCode);
  else return;
  // In a browser, the link is later removed from the address bar, since a reload would open it again. Native hosts
  // pass the link only once.
  if (!PlatformInterface.isMobilePlatform()) forgetLinkOnceLeft();
}

function forgetLinkOnceLeft() {
  const stop = history.listen(() => {
    const { pathname } = history.location;
    if (isAtOrBelow(pathname, "/reset-password") || isAtOrBelow(pathname, "/transfer-account")) return;
    stop();
    window.history.replaceState(window.history.state, "", window.location.pathname);
  });
}
