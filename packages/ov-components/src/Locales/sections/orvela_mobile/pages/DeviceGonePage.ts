import type { Section } from "ov-components/Locales/Text";

export const DeviceGonePage = {
  deviceIsGone: {
    en_us: "This device has been removed.",
    fr_ca: "Cet appareil a été retiré.",
    es_mx: "Este dispositivo fue eliminado.",
  },
} satisfies Section;
