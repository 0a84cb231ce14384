import { useMemo, useSyncExternalStore } from "react";
import { getTexts, type TextsIn } from "./getTexts";
import { getLanguageLocale, getTextLocale, listenToLocale } from "./locale";
import type { Section, Text } from "./Text";

/** Returns the texts of `section` in the user's language. Redraws the component when the language changes. */
export function useTexts<Part extends Section>(section: Part): TextsIn<Part> {
  return getTexts(section, getTextLocale(useLocale()));
}

/** A single text in the user's language. Redraws the component when the language changes. */
export function useText(text: Text): string {
  return useTexts(useMemo(() => ({ text }), [text])).text;
}

/** The code of the current language, as it is sent to the server. Redraws the component when the language changes. */
export function useLocale(): string {
  return useSyncExternalStore(listenToLocale, getLanguageLocale);
}
