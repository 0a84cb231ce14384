import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndVirtualPopTo, history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { enqueueIn } from "ov-components/utils/enqueueIn";

/** Pages on which the Back button closes the app or, in demo mode, ends the demo. */
const EXIT_PAGES = ["/welcome", "/pin-entry/create", "/pin-entry/validate", "/reauth", "/app/home"];
const PRESS_INTERVAL = 500;

Dispatch.on("OBTAIN_PUSH_NOTIFICATION_TOKEN", () => LocalSettings.obtainPushNotificationToken());

Dispatch.on("START_LISTENING_TO_PLATFORM_EVENTS", () => {
  const { BANNER_MESSAGE, CONFIRM, STORED_VALUES_READ } = PlatformInterface.Event;
  Dispatch.listenTo(PlatformInterface, BANNER_MESSAGE, (message: string) => {
    const show = () => Dispatch("SHOW_TOAST", message, true);
    if (PlatformInterface.hasStoredValues()) show();
    // Only the stored values tell whether the app is locked, and a slow native host sends them after the start.
    else PlatformInterface.once(STORED_VALUES_READ, show);
  });
  Dispatch.listenTo(PlatformInterface, CONFIRM, async (message: string, onConfirm: () => void) => {
    const { showConfirmationDialog } = await import("orvela_mobile/components/Dialogs/ConfirmationDialog");
    showConfirmationDialog({ message, onConfirm });
  });
});

Dispatch.on("START_LISTENING_TO_PLATFORM_BACK_BUTTON", () => {
  const listener = BackButtonListener.getSingleton();
  let isReadyForPress = true;
  Dispatch.listenTo(PlatformInterface, PlatformInterface.Event.BACK_BUTTON, () => {
    if (!isReadyForPress) return;
    isReadyForPress = false;
    enqueueIn(() => {
      isReadyForPress = true;
    }, PRESS_INTERVAL);
    listener?.processBackButtonPress();
  });
  // Registers this callback before those of all screens, so that it is only called if no screen handles the Back
  // button.
  listener?.registerResponderCallback(goBackWithoutScreen);
});

function goBackWithoutScreen() {
  const { appState } = Store;
  if (EXIT_PAGES.includes(history.location.pathname)) {
    if (appState?.inDemoMode) Dispatch("APP_LOG_OUT");
    else PlatformInterface.exitApp();
    return { handled: true };
  }
  if (!appState?.userAuthenticated) return { handled: false };
  clearHistoryAndVirtualPopTo("/app/home");
  return { handled: true };
}
