import type { Section } from "ov-components/Locales/Text";

export const ModeSelector = {
  houseMode: { en_us: "House Mode", fr_ca: "Mode de la maison", es_mx: "Modo de la casa" },
  chooseAMode: { en_us: "Choose a Mode", fr_ca: "Choisir un mode", es_mx: "Elegir un modo" },
  settingModeTemplate: {
    en_us: "Setting mode to '#{MODE}#'",
    fr_ca: "Passage au mode « #{MODE}# »",
    es_mx: "Cambiando al modo «#{MODE}#»",
  },
} satisfies Section;
