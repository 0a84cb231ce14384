import type { Section } from "ov-components/Locales/Text";

export const ThermostatDetailControls = {
  heatAndCoolToTemplate: {
    en_us: "Setting heat to #{SETPOINTHEAT}# and cool to #{SETPOINTCOOL}#",
    fr_ca: "Réglage du chauffage à #{SETPOINTHEAT}# et de la climatisation à #{SETPOINTCOOL}#",
    es_mx: "Ajustando la calefacción a #{SETPOINTHEAT}# y el enfriamiento a #{SETPOINTCOOL}#",
  },
  heatToTemplate: {
    en_us: "Setting heat to #{SETPOINTHEAT}#",
    fr_ca: "Réglage du chauffage à #{SETPOINTHEAT}#",
    es_mx: "Ajustando la calefacción a #{SETPOINTHEAT}#",
  },
  coolToTemplate: {
    en_us: "Setting cool to #{SETPOINTCOOL}#",
    fr_ca: "Réglage de la climatisation à #{SETPOINTCOOL}#",
    es_mx: "Ajustando el enfriamiento a #{SETPOINTCOOL}#",
  },
} satisfies Section;
