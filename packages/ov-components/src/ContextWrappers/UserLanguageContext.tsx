import { useLocaleSet } from "ov-components/ContextWrappers/useLocaleSet";
import { type LocaleSet, template, titleizeString } from "ov-components/Locales";
import { createContext, type ReactNode, useMemo } from "react";

const textTools = { casing: { titleizeString }, template };

export interface UserLanguageContextValue {
  localeSet: LocaleSet;
  setUserLocaleContext: (locale: string) => void;
  casing: { titleizeString: typeof titleizeString };
  template: typeof template;
}

/**
 * All texts of the app in the user's language, for components inside a `UserLanguageContextWrapper`. Undefined
 * elsewhere.
 */
export const UserLanguageContext = createContext<UserLanguageContextValue | undefined>(undefined);

export function UserLanguageContextWrapper({ children }: { children: ReactNode }) {
  const { localeSet, setLocale } = useLocaleSet();
  const value = useMemo(
    () => ({ localeSet, setUserLocaleContext: setLocale, ...textTools }),
    [localeSet, setLocale],
  );
  return <UserLanguageContext value={value}>{children}</UserLanguageContext>;
}
