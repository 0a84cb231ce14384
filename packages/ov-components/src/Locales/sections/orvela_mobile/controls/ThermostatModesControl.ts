import type { Section } from "ov-components/Locales/Text";

export const ThermostatModesControl = {
  modeChangeTemplate: {
    en_us: "Changing #{MODELABEL}# to #{OPTIONLABEL}#",
    fr_ca: "#{MODELABEL}# : passage à #{OPTIONLABEL}#",
    es_mx: "Cambiando #{MODELABEL}# a #{OPTIONLABEL}#",
  },
  applyToAdditionalStatsTemplate: {
    en_us: "Apply #{LABEL}# to additional thermostats?",
    fr_ca: "Appliquer « #{LABEL}# » à d'autres thermostats ?",
    es_mx: "¿Aplicar «#{LABEL}#» a otros termostatos?",
  },
} satisfies Section;
