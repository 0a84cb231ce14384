import { upperFirst } from "es-toolkit";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SettingSelectField } from "ov-components/SettingList";
import { useEffect, useState } from "react";

/** The setting for the app lock: PIN, fingerprint or none. */
export function UnlockMethodItem() {
  const { unlockMethodLabel, pin, none } = useTexts(texts).UnlockMethodItem;
  const isFingerprintAvailable = useIsFingerprintAvailable();
  const current = LocalSettings.getCurrentAuth();

  const options = [{ value: AUTH_TYPES.PIN as string, label: pin }];
  // Also lists the fingerprint if it is the current choice but the phone no longer supports it.
  if (isFingerprintAvailable || current === AUTH_TYPES.FINGERPRINT) {
    options.push({
      value: AUTH_TYPES.FINGERPRINT,
      label: upperFirst(PlatformInterface.getBiometricString()),
    });
  }
  options.push({ value: AUTH_TYPES.NONE, label: none });

  return (
    <SettingSelectField
      id="unlock-method"
      label={unlockMethodLabel}
      value={current}
      options={options}
      isVantor
      onChange={(_, method) => changeMethod(method as string)}
    />
  );
}

function changeMethod(method: string) {
  if (method === AUTH_TYPES.NONE) return LocalSettings.setAuthToNone();
  if (method === AUTH_TYPES.FINGERPRINT) LocalSettings.setAuthToFingerprint();
  else LocalSettings.setAuthToPin();
  if (!LocalSettings.hasPin()) Dispatch("PIN_RESET");
}

/**
 * Whether the app can be unlocked by fingerprint. Checks again when the app is resumed, since users add fingerprints
 * in the phone's settings.
 */
function useIsFingerprintAvailable(): boolean {
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    const ask = () => {
      PlatformInterface.isFingerprintAuthAvailable().then(setIsAvailable, () => setIsAvailable(false));
    };
    ask();
    PlatformInterface.on(PlatformInterface.Event.APP_RESUME, ask);
    return () => void PlatformInterface.off(PlatformInterface.Event.APP_RESUME, ask);
  }, []);
  return isAvailable;
}
