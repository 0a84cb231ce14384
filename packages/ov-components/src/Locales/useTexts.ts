import { useMemo, useSyncExternalStore } from "react";
import { getTexts, type TextsIn } from "./getTexts";
import { getLanguageLocale, getTextLocale, listenToLocale } from "./locale";
import type { Section, Text } from "./Text";

/** The texts of a section in the user's language, in pages, dialogs and toasts alike; follows each change of it. */
export function useTexts<Part extends Section>(section: Part): TextsIn<Part> {
  return getTexts(section, getTextLocale(useLocale()));
}

/** The same for a single text that was handed over. */
export function useText(text: Text): string {
  return useTexts(useMemo(() => ({ text }), [text])).text;
}

/** The language in force, as `getLanguageLocale` has it. */
export function useLocale(): string {
  return useSyncExternalStore(listenToLocale, getLanguageLocale);
}
