import type { Section } from "ov-components/Locales/Text";

export const ThermostatArrowControlsContainer = {
  saved: {
    en_us: "Changes saved successfully.",
    fr_ca: "Les modifications ont été enregistrées.",
    es_mx: "Los cambios se guardaron correctamente.",
  },
  notSaved: {
    en_us: "Unable to save changes.",
    fr_ca: "Impossible d'enregistrer les modifications.",
    es_mx: "No se pudieron guardar los cambios.",
  },
} satisfies Section;
