/** The languages of the app. After you have added a language, the compiler reports each missing text. */
export const LOCALES = ["en_us", "fr_ca", "es_mx"] as const;

export type Locale = (typeof LOCALES)[number];

/** One text in every language of the app. */
export type Text = Record<Locale, string>;

/** The texts of one component, page or module, which may be grouped. */
export interface Section {
  [key: string]: Text | Section;
}
