import { useLocaleSet } from "ov-components/ContextWrappers/useLocaleSet";
import {
  getLanguageSet,
  getLanguageTag,
  type LocaleSet,
  template,
  titleizeString,
} from "ov-components/Locales";
import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo } from "react";

const textTools = { casing: { titleizeString }, template };

export interface LanguageContextValue {
  localeSet: LocaleSet;
  setLocaleContext: (locale: string) => void;
  casing: { titleizeString: typeof titleizeString };
  template: typeof template;
}

/** The texts of what is shown with or without a signed-in user. Layers of their own read it without a wrapper. */
export const LanguageContext = createContext<LanguageContextValue>({
  get localeSet() {
    return getLanguageSet();
  },
  setLocaleContext: () => {},
  ...textTools,
});

export function LanguageContextWrapper({ children }: { children: ReactNode }) {
  const { locale, localeSet, setLocale } = useLocaleSet();
  // Screen readers speak the page in the language that it is marked with.
  useLayoutEffect(() => {
    document.documentElement.lang = getLanguageTag(locale);
  }, [locale]);
  const value = useMemo(
    () => ({ localeSet, setLocaleContext: setLocale, ...textTools }),
    [localeSet, setLocale],
  );
  return <LanguageContext value={value}>{children}</LanguageContext>;
}

/** The texts for signed-out pages, error pages and toasts. */
export function useSignedOutTexts(): LocaleSet {
  return useContext(LanguageContext).localeSet;
}
