import type { Section } from "ov-components/Locales/Text";

export const Barrier = {
  open: { en_us: "Open", fr_ca: "Ouvert", es_mx: "Abierto" },
  closed: { en_us: "Closed", fr_ca: "Fermé", es_mx: "Cerrado" },
  opening: { en_us: "Opening…", fr_ca: "Ouverture…", es_mx: "Abriendo…" },
  closing: { en_us: "Closing…", fr_ca: "Fermeture…", es_mx: "Cerrando…" },
  openingTemplate: { en_us: "Opening #{NAME}#", fr_ca: "Ouverture de #{NAME}#", es_mx: "Abriendo #{NAME}#" },
  closingTemplate: { en_us: "Closing #{NAME}#", fr_ca: "Fermeture de #{NAME}#", es_mx: "Cerrando #{NAME}#" },
} satisfies Section;
