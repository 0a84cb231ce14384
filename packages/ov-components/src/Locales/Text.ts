/** One text in every language of the app. */
export interface Text {
  en_us: string;
  fr_ca: string;
  es_mx: string;
}

export type Locale = keyof Text;

/** The texts of one component, page or module; groups of them may lie inside. */
export interface Section {
  [key: string]: Text | Section;
}
