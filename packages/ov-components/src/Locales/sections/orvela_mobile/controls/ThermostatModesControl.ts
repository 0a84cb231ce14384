import type { Section } from "ov-components/Locales/Text";

export const ThermostatModesControl = {
  mode: { en_us: "mode", fr_ca: "mode", es_mx: "modo" },
  fanMode: { en_us: "fan mode", fr_ca: "mode du ventilateur", es_mx: "modo del ventilador" },
  modeChangeTemplate: {
    en_us: "Changing #{MODELABEL}# to #{OPTIONLABEL}#",
    fr_ca: "#{MODELABEL}# : passage à #{OPTIONLABEL}#",
    es_mx: "Cambiando #{MODELABEL}# a #{OPTIONLABEL}#",
  },
  applyToAdditionalStatsTemplate: {
    en_us: "Apply #{LABEL}# to additional thermostats?",
    fr_ca: "Appliquer « #{LABEL}# » à d'autres thermostats?",
    es_mx: "¿Aplicar «#{LABEL}#» a otros termostatos?",
  },
} satisfies Section;
