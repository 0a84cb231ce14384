import type { Section } from "ov-components/Locales/Text";

/** Keep these texts short: two of them stand side by side in a tile. */
export const TileControl = {
  Heat: { en_us: "HEAT", fr_ca: "CHAUD", es_mx: "CALOR" },
  Cool: { en_us: "COOL", fr_ca: "FROID", es_mx: "FRÍO" },
  Off: { en_us: "OFF", fr_ca: "ARRÊT", es_mx: "APAGADO" },
} satisfies Section;
