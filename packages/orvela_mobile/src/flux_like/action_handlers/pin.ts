import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { getTexts } from "ov-components/Locales/getTexts";
import { flux_like as texts } from "ov-components/Locales/sections/orvela_mobile/utils/flux_like";
import { updateLockout } from "./lockout";

Dispatch.on("SAVE_NEW_PIN", (pin) => {
  LocalSettings.saveNewPin(pin);
  setValueAtPath("appState.userAuthenticated", true);
  if (LocalSettings.getCurrentAuth() === AUTH_TYPES.UNINITIALIZED) chooseUnlockMethod();
  clearHistoryAndPush("/app");
});

Dispatch.on("VALIDATE_PIN", (pin) => {
  if (LocalSettings.isAuthAttemptLockedOut()) return;
  if (LocalSettings.isPinValid(pin)) {
    LocalSettings.clearFailedAuthAttempts();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "pin_entry", "success");
    setValueAtPath("appState.userAuthenticated", true);
    clearHistoryAndPush("/app");
  } else {
    LocalSettings.recordFailedAuthAttempt();
    updateLockout();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "pin_entry", "error");
    Dispatch("SHOW_TOAST", getTexts(texts).pin.invalidPinToast);
  }
});

Dispatch.on("AUTH_LOCKOUT_ENDED", () => {
  LocalSettings.clearFailedAuthAttempts();
  updateLockout();
});

Dispatch.on("PIN_RESET", () => {
  LocalSettings.clearPin();
  updateLockout();
  setValueAtPath("appState.userAuthenticated", false);
  clearHistoryAndPush("/pin-entry/create", { isPinReset: true });
});

/** A fingerprint where the phone can read one, else the PIN. */
async function chooseUnlockMethod() {
  LocalSettings.setAuthToPin();
  const isAvailable = await PlatformInterface.isFingerprintAuthAvailable().catch(() => false);
  if (isAvailable) LocalSettings.setAuthToFingerprint();
}
