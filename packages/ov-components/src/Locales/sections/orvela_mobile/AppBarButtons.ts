import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AppBarButtons = {
  deleteButton: commonTexts.delete,
  editButton: commonTexts.edit,
  saveButton: commonTexts.save,
  saveAsButton: { en_us: "Save As", fr_ca: "Enregistrer sous", es_mx: "Guardar como" },
  loadButton: { en_us: "Load", fr_ca: "Charger", es_mx: "Cargar" },
} satisfies Section;
