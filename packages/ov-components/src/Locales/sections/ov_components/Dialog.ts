import type { Section } from "ov-components/Locales/Text";

export const Dialog = {
  backdrop: {
    en_us: "Close dialog",
    fr_ca: "Fermer la boîte de dialogue",
    es_mx: "Cerrar el cuadro de diálogo",
  },
  closeButton: {
    en_us: "close dialog",
    fr_ca: "fermer la boîte de dialogue",
    es_mx: "cerrar el cuadro de diálogo",
  },
} satisfies Section;
