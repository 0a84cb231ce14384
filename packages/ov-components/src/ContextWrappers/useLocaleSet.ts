import { useChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { getLanguageLocale, getLanguageSet, setLocaleSource } from "ov-components/Locales";
import { useCallback, useState } from "react";

setLocaleSource({
  getChosenLocale: () => LocalSettings.getLocale(),
  getPhoneLocale: () => PlatformInterface.getAppInfo().currentLocale,
});

/** The texts of the stored language, or of the one set by hand until another is stored. */
export function useLocaleSet() {
  useChanges(LocalSettings, "settings_changed");
  const storedLocale = getLanguageLocale();
  const [choice, setChoice] = useState({ locale: storedLocale, storedLocale });
  const locale = choice.storedLocale === storedLocale ? choice.locale : storedLocale;
  const setLocale = useCallback(
    (newLocale: string) => setChoice({ locale: newLocale, storedLocale: getLanguageLocale() }),
    [],
  );

  return { locale, localeSet: getLanguageSet(locale), setLocale };
}
