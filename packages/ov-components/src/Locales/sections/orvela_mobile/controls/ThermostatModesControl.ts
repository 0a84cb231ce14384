import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ThermostatModesControl = {
  mode: { en_us: "mode", fr_ca: "mode", es_mx: "modo" },
  fanMode: { en_us: "fan mode", fr_ca: "mode du ventilateur", es_mx: "modo del ventilador" },
  modeChangeTemplate: {
    en_us: "Changing #{MODELABEL}# to #{OPTIONLABEL}#",
    fr_ca: "#{MODELABEL}# : passage à #{OPTIONLABEL}#",
    es_mx: "Cambiando #{MODELABEL}# a #{OPTIONLABEL}#",
  },
  applyToAdditionalStatsTemplate: commonTexts.applyToAdditionalStatsTemplate,
} satisfies Section;
