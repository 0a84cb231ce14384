import type { Section } from "ov-components/Locales/Text";

export const StreamableExtra = {
  streamingEnabled: { en_us: "Streaming Enabled", fr_ca: "Diffusion activée", es_mx: "Transmisión activada" },
  enabling: {
    en_us: "Enabling streaming",
    fr_ca: "Activation de la diffusion",
    es_mx: "Activando la transmisión",
  },
  disabling: {
    en_us: "Disabling streaming",
    fr_ca: "Désactivation de la diffusion",
    es_mx: "Desactivando la transmisión",
  },
} satisfies Section;
