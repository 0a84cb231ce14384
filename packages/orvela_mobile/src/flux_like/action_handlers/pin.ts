import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { getTexts } from "ov-components/Locales/getTexts";
import { flux_like as texts } from "ov-components/Locales/sections/orvela_mobile/utils/flux_like";
import { isLockedOut, updateLockout } from "./lockout";
import { unlock } from "./unlock";

Dispatch.on("SAVE_NEW_PIN", (pin) => {
  LocalSettings.saveNewPin(pin);
  if (LocalSettings.getCurrentAuth() === AUTH_TYPES.UNINITIALIZED) LocalSettings.chooseAuth();
  unlock();
});

Dispatch.on("VALIDATE_PIN", (pin) => {
  if (isLockedOut()) return;
  if (LocalSettings.isPinValid(pin)) {
    unlock();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "pin_entry", "success");
  } else {
    LocalSettings.recordFailedAuthAttempt();
    updateLockout();
    Dispatch("SHOW_TOAST", getTexts(texts).pin.invalidPinToast);
    PlatformInterface.sendGoogleAnalyticsEvent("login", "pin_entry", "error");
  }
});

Dispatch.on("AUTH_LOCKOUT_ENDED", () => {
  LocalSettings.clearFailedAuthAttempts();
  updateLockout();
});

/** The old PIN is valid until a new one is saved, so that the phone stays locked if the reset isn't completed. */
Dispatch.on("PIN_RESET", () => {
  Dispatch("CANCEL_FINGERPRINT");
  LocalSettings.clearFailedAuthAttempts();
  updateLockout();
  setValueAtPath("appState.userAuthenticated", false);
  clearHistoryAndPush("/pin-entry/create", { isPinReset: true });
});
