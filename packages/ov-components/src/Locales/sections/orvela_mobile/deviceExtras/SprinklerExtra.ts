import type { Section } from "ov-components/Locales/Text";

export const SprinklerExtra = {
  waterZones: { en_us: "Water Zones...", fr_ca: "Arroser...", es_mx: "Regar zonas..." },
  stopWatering: { en_us: "Stop Watering", fr_ca: "Arrêter l'arrosage", es_mx: "Detener el riego" },
  standbyMode: {
    en_us: "Device Standby Mode",
    fr_ca: "Mode veille de l'appareil",
    es_mx: "Modo de espera del dispositivo",
  },
  fetchingZones: { en_us: "Fetching Zones", fr_ca: "Récupération des zones", es_mx: "Obteniendo las zonas" },
  stoppingWater: { en_us: "Stopping Water", fr_ca: "Arrêt de l'eau", es_mx: "Deteniendo el agua" },
  turningOnStandby: {
    en_us: "Turning on standby mode",
    fr_ca: "Activation du mode veille",
    es_mx: "Activando el modo de espera",
  },
  turningOffStandby: {
    en_us: "Turning off standby mode",
    fr_ca: "Désactivation du mode veille",
    es_mx: "Desactivando el modo de espera",
  },
} satisfies Section;
