import { getLanguageSet } from "ov-components/Locales";
import { getLanguageLocale } from "ov-components/Locales/locale";
import { useLocale } from "ov-components/Locales/useTexts";
import { useCallback, useState } from "react";

/**
 * Returns all texts in the app's current language. `setLocale` chooses another language for these texts, until the
 * app's language changes.
 */
export function useLocaleSet() {
  const currentLocale = useLocale();
  const [choice, setChoice] = useState({ locale: currentLocale, currentLocale });
  const locale = choice.currentLocale === currentLocale ? choice.locale : currentLocale;
  const setLocale = useCallback(
    (newLocale: string) => setChoice({ locale: newLocale, currentLocale: getLanguageLocale() }),
    [],
  );

  return { localeSet: getLanguageSet(locale), setLocale };
}
