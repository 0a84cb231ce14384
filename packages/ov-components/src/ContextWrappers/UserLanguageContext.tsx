import { useLocaleSet } from "ov-components/ContextWrappers/useLocaleSet";
import { type LocaleSet, template, titleizeString } from "ov-components/Locales";
import { createContext, type ReactNode, useContext, useMemo } from "react";

const textTools = { casing: { titleizeString }, template };

export interface UserLanguageContextValue {
  localeSet: LocaleSet;
  setUserLocaleContext: (locale: string) => void;
  casing: { titleizeString: typeof titleizeString };
  template: typeof template;
}

/** The texts of the signed-in app. Layers on the body are outside: hand texts in, or provide the context again. */
export const UserLanguageContext = createContext<UserLanguageContextValue | undefined>(undefined);

export function UserLanguageContextWrapper({ children }: { children: ReactNode }) {
  const { localeSet, setLocale } = useLocaleSet();
  const value = useMemo(
    () => ({ localeSet, setUserLocaleContext: setLocale, ...textTools }),
    [localeSet, setLocale],
  );
  return <UserLanguageContext value={value}>{children}</UserLanguageContext>;
}

/** The texts for signed-in screens. */
export function useTexts(): LocaleSet {
  const context = useContext(UserLanguageContext);
  if (!context) throw new Error("useTexts is only for components inside a UserLanguageContextWrapper");
  return context.localeSet;
}
