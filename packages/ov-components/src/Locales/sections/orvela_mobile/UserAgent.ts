import type { Section } from "ov-components/Locales/Text";

export const UserAgent = {
  chromeVersion: { en_us: "Chrome Version", fr_ca: "Version Chrome", es_mx: "Versión Chrome" },
  webView: { en_us: "Web View", fr_ca: "Affichage Web", es_mx: "Vista Web" },
  unknownVersion: { en_us: "Unknown", fr_ca: "Inconnue", es_mx: "Desconocido" },
} satisfies Section;
