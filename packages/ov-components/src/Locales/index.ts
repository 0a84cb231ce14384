import { commonTexts } from "ov-components/Locales/commonTexts";
import * as sections from "ov-components/Locales/sections";
import type { Locale, Section, Text } from "ov-components/Locales/Text";

/** Every text of the app in one language: `localeSet.orvela_mobile.pages.SignInPage.title`. */
export type LocaleSet = TextsIn<typeof sections>;

type TextsIn<Tree> = {
  readonly [Key in keyof Tree]: Tree[Key] extends Text ? string : TextsIn<Tree[Key]>;
};

/** Where the languages of the user and of the phone are known. The app hands it in when it starts. */
export interface LocaleSource {
  /** The user's choice, "auto|" and a code for the phone's own language. */
  getChosenLocale(): string | undefined;
  /** As the phone writes it, such as "fr-CA". */
  getPhoneLocale(): string | undefined;
}

const DEFAULT_LOCALE: Locale = "en_us";

let source: LocaleSource = { getChosenLocale: () => undefined, getPhoneLocale: () => undefined };
const localeSets = new Map<Locale, LocaleSet>();

export function setLocaleSource(newSource: LocaleSource) {
  source = newSource;
}

/** The texts in the user's language or in the one asked for; English for a language without texts. */
export function getLanguageSet(locale: string = getLanguageLocale()): LocaleSet {
  const language = findTextLocale(locale);
  let localeSet = localeSets.get(language);
  if (!localeSet) {
    localeSet = pickLanguage(sections, language) as LocaleSet;
    localeSets.set(language, localeSet);
  }
  return localeSet;
}

/** The language of those texts as pages are marked with it: "fr-ca". */
export function getLanguageTag(locale: string): string {
  return findTextLocale(locale).replace("_", "-");
}

/** The language in force, as the server is told it; the app may have no texts in it. */
export function getLanguageLocale(): string {
  return resolveLocale(source.getChosenLocale() || DEFAULT_LOCALE);
}

/**
 * Fills the placeholders of a text: `label` goes to "#{LABEL}#". What a value contains is never filled
 * in turn, since people name their devices as they like.
 */
export function template(text: string, values: Record<string, string | number>): string {
  const valuesByPlaceholder = new Map(
    Object.entries(values).map(([name, value]) => [name.toUpperCase(), String(value)]),
  );
  return text.replace(/#\{(.*?)\}#/g, (placeholder, name) => valuesByPlaceholder.get(name) ?? placeholder);
}

/**
 * The position of a text among the words for "Occupied" in all languages, or -1. Schedules carry the word
 * in the language of whoever saved them.
 */
export function occupiedHelper(text: string): number {
  const { en_us, fr_ca, es_mx } = commonTexts.occupied;
  return [en_us, fr_ca, es_mx, "occupied"].map((word) => word.toLowerCase()).indexOf(text.toLowerCase());
}

export function titleizeString(text = ""): string {
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}

function resolveLocale(locale: string): string {
  if (!locale.startsWith("auto|")) return locale;
  return source.getPhoneLocale()?.toLowerCase().replace("-", "_") || DEFAULT_LOCALE;
}

function findTextLocale(locale: string): Locale {
  const resolved = resolveLocale(locale);
  return hasTexts(resolved) ? resolved : DEFAULT_LOCALE;
}

function hasTexts(locale: string): locale is Locale {
  return locale === "en_us" || locale === "fr_ca" || locale === "es_mx";
}

function pickLanguage(section: Section, locale: Locale): object {
  return Object.fromEntries(
    Object.entries(section).map(([key, node]) => [
      key,
      isText(node) ? node[locale] : pickLanguage(node, locale),
    ]),
  );
}

function isText(node: Text | Section): node is Text {
  return typeof node.en_us === "string";
}
