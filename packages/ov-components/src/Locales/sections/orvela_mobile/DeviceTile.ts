import type { Section } from "ov-components/Locales/Text";

export const DeviceTile = {
  notConnected: { en_us: "Not connected", fr_ca: "Non connecté", es_mx: "Sin conexión" },
} satisfies Section;
