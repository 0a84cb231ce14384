/** The language in force. The kit doesn't know where it is chosen: the app tells when it starts. */
import { LOCALES, type Locale } from "./Text";

export interface LocaleSource {
  /** The user's choice, "auto|" and a code for the phone's own language. */
  getChosenLocale(): string | undefined;
  /** As the phone writes it, such as "fr-CA". */
  getPhoneLocale(): string | undefined;
  /** Calls back whenever another choice may have been made. */
  listen?(onChange: () => void): void;
}

const DEFAULT_LOCALE: Locale = "en_us";
const PHONE_LOCALE = "auto|";

let source: LocaleSource = { getChosenLocale: () => undefined, getPhoneLocale: () => undefined };
const listeners = new Set<() => void>();
/** Each text asks for it, and some phones take their time to answer: one answer serves until the running code rests. */
let chosenLocale: { value: string | undefined } | undefined;

export function setLocaleSource(newSource: LocaleSource) {
  source = newSource;
  source.listen?.(announceChange);
  announceChange();
}

/** Calls back whenever the language may have changed, until the returned function is called. */
export function listenToLocale(onChange: () => void) {
  listeners.add(onChange);
  return () => void listeners.delete(onChange);
}

/** The language in force, as the server is told it; the app may have no texts in it. */
export function getLanguageLocale(): string {
  return resolveLocale(getChosenLocale() || DEFAULT_LOCALE);
}

/** The language of the texts that somebody with this locale reads: English where there are none. */
export function getTextLocale(locale: string = getLanguageLocale()): Locale {
  const resolved = resolveLocale(locale);
  return hasTexts(resolved) ? resolved : DEFAULT_LOCALE;
}

/** The language of the texts as browsers name it: "fr-ca". */
export function getLanguageTag(locale?: string): string {
  return getTextLocale(locale).replace("_", "-");
}

/** What is stored for people who want the phone's own language. */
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
