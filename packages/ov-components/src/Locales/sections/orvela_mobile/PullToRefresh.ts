import type { Section } from "ov-components/Locales/Text";

export const PullToRefresh = {
  pull: { en_us: "Pull to refresh", fr_ca: "Tirer pour actualiser", es_mx: "Jale para actualizar" },
  release: {
    en_us: "Release to refresh",
    fr_ca: "Relâcher pour actualiser",
    es_mx: "Suelte para actualizar",
  },
} satisfies Section;
