import type { Section } from "ov-components/Locales/Text";

export const polling = {
  noNewsTemplate: {
    en_us: "No news of #{BUILDING}# since #{TIME}#: its devices may have changed.",
    fr_ca: "Aucune nouvelle de « #{BUILDING}# » depuis #{TIME}# : ses appareils ont pu changer.",
    es_mx: "Sin noticias de «#{BUILDING}#» desde #{TIME}#: sus dispositivos pueden haber cambiado.",
  },
} satisfies Section;
