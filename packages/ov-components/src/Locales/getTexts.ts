import { getTextLocale } from "./locale";
import { LOCALES, type Locale, type Section, type Text } from "./Text";

/** The type of a group of texts in one language: each text is a string instead of an object with all translations. */
export type TextsIn<Part> = {
  readonly [Key in keyof Part]: Part[Key] extends Text ? string : TextsIn<Part[Key]>;
};

const textsByLocale = Object.fromEntries(LOCALES.map((locale) => [locale, new WeakMap()])) as Record<
  Locale,
  WeakMap<Section, object>
>;

/** Returns the texts of `section` in the user's language, or in `locale`. Components use `useTexts` instead. */
export function getTexts<Part extends Section>(section: Part, locale: Locale = getTextLocale()) {
  let texts = textsByLocale[locale].get(section);
  if (!texts) {
    texts = pickLanguage(section, locale);
    textsByLocale[locale].set(section, texts);
  }
  return texts as TextsIn<Part>;
}

function pickLanguage(section: Section, locale: Locale): object {
  return Object.fromEntries(
    Object.entries(section).map(([key, node]) => [
      key,
      isText(node) ? keepTogether(node[locale]) : pickLanguage(node, locale),
    ]),
  );
}

/** Makes the French spaces inside quotation marks and before colons non-breaking. */
function keepTogether(text: string): string {
  return text.replace(/« /g, "«\u00a0").replace(/ ([»:])/g, "\u00a0$1");
}

function isText(node: Text | Section): node is Text {
  return typeof node.en_us === "string";
}
