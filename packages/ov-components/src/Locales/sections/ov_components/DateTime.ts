import type { Section } from "ov-components/Locales/Text";

/** How dates and times are shown in each language, as formats for dayjs. */
export const DateTime = {
  sentencePattern: {
    en_us: "[on] dddd, MMMM D, YYYY [at] h:mm A",
    fr_ca: "[le] dddd D MMMM YYYY [à] H [h] mm",
    es_mx: "[el] dddd D [de] MMMM [de] YYYY, h:mm A",
  },
  fullPattern: {
    en_us: "dddd, MMMM D, YYYY h:mm A",
    fr_ca: "dddd D MMMM YYYY, H [h] mm",
    es_mx: "dddd D [de] MMMM [de] YYYY, h:mm A",
  },
} satisfies Section;
