import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";

/**
 * Chooses the first page after a start, a sign-in or a log-out. Also starts loading the session, even while the app
 * lock is shown.
 */
export function chooseStartPage() {
  const { appState } = Store;
  if (appState?.inDemoMode) return "/app";
  if (!LocalSettings.isActivated() || appState?.isAccountPaused) return "/welcome";

  Dispatch("POPULATE_SESSION");
  const auth = LocalSettings.getCurrentAuth();
  if (LocalSettings.needsPin() || auth === AUTH_TYPES.UNINITIALIZED) return "/pin-entry/create";
  if (auth !== AUTH_TYPES.NONE) return "/pin-entry/validate";
  setValueAtPath("appState.userAuthenticated", true);
  return "/app";
}
