/**
 * All texts of the app in one object. This module is large, so code that loads at the start must not import it. Such
 * code gets its own texts from `useTexts` or `getTexts`.
 */
import { getTexts } from "./getTexts";
import { getTextLocale } from "./locale";
import type { Section } from "./Text";

export { getLanguageLocale, setLocaleSource } from "./locale";
export { occupiedHelper } from "./occupiedHelper";
export { template } from "./template";
export { titleizeString } from "./titleizeString";

/** All texts in one language by folder, section and key, such as `localeSet.orvela_mobile.pages.SignInPage.title`. */
export interface LocaleSet {
  readonly [name: string]: LocaleSet & string;
}

let allSections: Section | undefined;

/**
 * All texts in the language of `locale`, by default the user's language. The texts are in English if the app isn't
 * translated to that language.
 */
export function getLanguageSet(locale?: string): LocaleSet {
  allSections ??= collectSections();
  return getTexts(allSections, getTextLocale(locale)) as LocaleSet;
}

function collectSections(): Section {
  const files = import.meta.glob<Section>("./sections/**/*.ts", { eager: true });
  const tree: Section = {};
  for (const [path, sections] of Object.entries(files)) {
    let folder = tree;
    for (const name of path.split("/").slice(2, -1)) {
      folder[name] ??= {};
      folder = folder[name] as Section;
    }
    Object.assign(folder, sections);
  }
  return tree;
}
