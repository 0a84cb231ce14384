import type { Section } from "ov-components/Locales/Text";

export const Camera = {
  showVideo: { en_us: "Show Video", fr_ca: "Voir la vidéo", es_mx: "Ver video" },
  showVideos: { en_us: "Show Videos", fr_ca: "Voir les vidéos", es_mx: "Ver videos" },
} satisfies Section;
