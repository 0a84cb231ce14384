import type { Section } from "ov-components/Locales/Text";

export const SpeakerExtra = {
  favorites: { en_us: "Favorites", fr_ca: "Favoris", es_mx: "Favoritos" },
} satisfies Section;
