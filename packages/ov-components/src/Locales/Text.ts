/** The languages of the app. The compiler then asks for the texts, and for the language's own name. */
export const LOCALES = ["en_us", "fr_ca", "es_mx"] as const;

export type Locale = (typeof LOCALES)[number];

/** One text in every language of the app. */
export type Text = Record<Locale, string>;

/** The texts of one component, page or module; groups of them may lie inside. */
export interface Section {
  [key: string]: Text | Section;
}
