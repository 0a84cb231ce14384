import type { Section } from "ov-components/Locales/Text";

export const LinearProgress = {
  loading: { en_us: "Loading", fr_ca: "Chargement", es_mx: "Cargando" },
  progress: { en_us: "Progress", fr_ca: "Progression", es_mx: "Progreso" },
} satisfies Section;
