import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";

/** Where a start, a sign-in or a log-out leads. Lets the session load while the app lock is on the screen. */
export function chooseStartPage() {
  if (Store.appState?.inDemoMode) return "/app";
  if (!LocalSettings.isActivated()) return "/welcome";

  Dispatch("POPULATE_SESSION");
  if (LocalSettings.needsPin()) return "/pin-entry/create";
  switch (LocalSettings.getCurrentAuth()) {
    case AUTH_TYPES.FINGERPRINT:
    case AUTH_TYPES.PIN:
      return "/pin-entry/validate";
    case AUTH_TYPES.NONE:
      setValueAtPath("appState.userAuthenticated", true);
      return "/app";
    case AUTH_TYPES.UNINITIALIZED:
      return "/pin-entry/create";
    default:
      return "/welcome";
  }
}
