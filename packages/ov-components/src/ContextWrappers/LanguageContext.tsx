import { useLocaleSet } from "ov-components/ContextWrappers/useLocaleSet";
import { getLanguageSet, type LocaleSet, template, titleizeString } from "ov-components/Locales";
import { createContext, type ReactNode, useMemo } from "react";

const textTools = { casing: { titleizeString }, template };

export interface LanguageContextValue {
  localeSet: LocaleSet;
  setLocaleContext: (locale: string) => void;
  casing: { titleizeString: typeof titleizeString };
  template: typeof template;
}

/** All texts of the app at once. Components that need only their own texts call `useTexts`. */
export const LanguageContext = createContext<LanguageContextValue>({
  get localeSet() {
    return getLanguageSet();
  },
  setLocaleContext: () => {},
  ...textTools,
});

export function LanguageContextWrapper({ children }: { children: ReactNode }) {
  const { localeSet, setLocale } = useLocaleSet();
  const value = useMemo(
    () => ({ localeSet, setLocaleContext: setLocale, ...textTools }),
    [localeSet, setLocale],
  );
  return <LanguageContext value={value}>{children}</LanguageContext>;
}
