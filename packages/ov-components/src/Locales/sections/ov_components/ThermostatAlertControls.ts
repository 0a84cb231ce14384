import type { Section } from "ov-components/Locales/Text";

export const ThermostatHighLowAlertControls = {
  alertHigh: {
    en_us: "Alert sent when temperature is above",
    fr_ca: "Alerte envoyée quand la température dépasse",
    es_mx: "Se envía una alerta cuando la temperatura supera",
  },
  alertLow: {
    en_us: "Alert sent when temperature is below",
    fr_ca: "Alerte envoyée quand la température descend sous",
    es_mx: "Se envía una alerta cuando la temperatura baja de",
  },
} satisfies Section;

export const ThermostatHumidityAlertControls = {
  alertHigh: {
    en_us: "Alert sent when humidity is above",
    fr_ca: "Alerte envoyée quand l'humidité dépasse",
    es_mx: "Se envía una alerta cuando la humedad supera",
  },
  alertLow: {
    en_us: "Alert sent when humidity is below",
    fr_ca: "Alerte envoyée quand l'humidité descend sous",
    es_mx: "Se envía una alerta cuando la humedad baja de",
  },
} satisfies Section;
