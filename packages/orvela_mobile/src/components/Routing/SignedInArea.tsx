import { Store } from "orvela_mobile/flux_like/store";
import { ConnectedPhoneContextWrapper } from "ov-components/ContextWrappers/PhoneContext";
import { AppRoutes } from "./AppRoutes";
import { Redirect } from "./Redirect";

/** Always the same element, so that a way to another page doesn't draw the frame and the menu anew. */
const frame = <AppRoutes />;

/** Everything below "/app". Whoever comes here past the app lock is sent back to it. */
export function SignedInArea() {
  if (!Store.appState?.userAuthenticated) return <Redirect chooseTarget={() => "/"} />;
  return <ConnectedPhoneContextWrapper>{frame}</ConnectedPhoneContextWrapper>;
}
