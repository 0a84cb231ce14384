import type { Section } from "ov-components/Locales/Text";

export const DeviceSettingsPage = {
  settings: { en_us: "Settings", fr_ca: "Paramètres", es_mx: "Configuración" },
} satisfies Section;
