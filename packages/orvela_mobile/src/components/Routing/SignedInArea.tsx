import { Store } from "orvela_mobile/flux_like/store";
import { ConnectedPhoneContextWrapper } from "ov-components/ContextWrappers/PhoneContext";
import { AppRoutes } from "./AppRoutes";
import { Redirect } from "./Redirect";

/** A constant element, so that React doesn't render the frame and the menu again after each navigation. */
const frame = <AppRoutes />;

/** All signed-in pages. While the app is locked or nobody is signed in, redirects to the start page. */
export function SignedInArea() {
  if (!Store.appState?.userAuthenticated) return <Redirect chooseTarget={() => "/"} />;
  return <ConnectedPhoneContextWrapper>{frame}</ConnectedPhoneContextWrapper>;
}
