import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const Footer = {
  // Keep these texts short: all buttons stand side by side on a phone.
  addPeriod: { en_us: "Add Period", fr_ca: "Ajouter", es_mx: "Agregar" },
  removePeriod: { en_us: "Remove Period", fr_ca: "Retirer", es_mx: "Quitar" },
  done: { en_us: "Done", fr_ca: "Terminé", es_mx: "Listo" },
  undo: { en_us: "Undo", fr_ca: "Défaire", es_mx: "Deshacer" },
  cancelButton: commonTexts.cancel,
  applyButton: commonTexts.apply,
} satisfies Section;
