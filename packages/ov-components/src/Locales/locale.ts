/** Determines the current language. The app first calls `setLocaleSource`, to say where the user's choice is stored. */
import { LOCALES, type Locale } from "./Text";

export interface LocaleSource {
  /**
   * The code of the language that the user has chosen. If it begins with "auto|", the app follows the phone's
   * language.
   */
  getChosenLocale(): string | undefined;
  /** The phone's language in the phone's own notation, such as "fr-CA". */
  getPhoneLocale(): string | undefined;
  /** Calls `onChange` whenever the user may have chosen another language. */
  listen?(onChange: () => void): void;
}

const DEFAULT_LOCALE: Locale = "en_us";
const PHONE_LOCALE = "auto|";

let source: LocaleSource = { getChosenLocale: () => undefined, getPhoneLocale: () => undefined };
const listeners = new Set<() => void>();
/**
 * The language that the user has chosen, cached until the end of the current task: every text depends on it, and some
 * native hosts answer slowly.
 */
let chosenLocale: { value: string | undefined } | undefined;

export function setLocaleSource(newSource: LocaleSource) {
  source = newSource;
  source.listen?.(announceChange);
  announceChange();
}

/** Calls `onChange` whenever the language may have changed. Returns a function that unsubscribes `onChange`. */
export function listenToLocale(onChange: () => void) {
  listeners.add(onChange);
  return () => void listeners.delete(onChange);
}

/** The code of the current language, as it is sent to the server. The app may have no texts in this language. */
export function getLanguageLocale(): string {
  return resolveLocale(getChosenLocale() || DEFAULT_LOCALE);
}

/** The language in which texts are shown for a locale: English if the app isn't translated to the locale's language. */
export function getTextLocale(locale: string = getLanguageLocale()): Locale {
  const resolved = resolveLocale(locale);
  return hasTexts(resolved) ? resolved : DEFAULT_LOCALE;
}

/** The language of the texts as an HTML language tag, such as "fr-ca". */
export function getLanguageTag(locale?: string): string {
  return getTextLocale(locale).replace("_", "-");
}

/** The value that is stored if the user chooses the phone's language. */
export const getPhoneLocaleChoice = () => PHONE_LOCALE + resolveLocale(PHONE_LOCALE);

export const isPhoneLocaleChosen = () => Boolean(getChosenLocale()?.startsWith(PHONE_LOCALE));

function getChosenLocale(): string | undefined {
  if (!chosenLocale) {
    chosenLocale = { value: source.getChosenLocale() };
    queueMicrotask(forgetChosenLocale);
  }
  return chosenLocale.value;
}

function forgetChosenLocale() {
  chosenLocale = undefined;
}

function announceChange() {
  forgetChosenLocale();
  for (const onChange of listeners) onChange();
}

function resolveLocale(locale: string): string {
  if (!locale.startsWith(PHONE_LOCALE)) return locale;
  return source.getPhoneLocale()?.toLowerCase().replace("-", "_") || DEFAULT_LOCALE;
}

function hasTexts(locale: string): locale is Locale {
  return LOCALES.some((known) => known === locale);
}
