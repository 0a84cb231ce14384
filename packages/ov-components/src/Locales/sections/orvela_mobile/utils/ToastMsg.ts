import type { Section } from "ov-components/Locales/Text";

export const ToastMsg = {
  dismiss: { en_us: "DISMISS", fr_ca: "FERMER", es_mx: "CERRAR" },
} satisfies Section;
