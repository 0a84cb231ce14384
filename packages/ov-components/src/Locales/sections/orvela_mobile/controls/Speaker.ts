import type { Section } from "ov-components/Locales/Text";

export const Speaker = {
  play: { en_us: "Play", fr_ca: "Lecture", es_mx: "Reproducir" },
  pause: { en_us: "Pause", fr_ca: "Pause", es_mx: "Pausa" },
  previous: { en_us: "Previous track", fr_ca: "Piste précédente", es_mx: "Pista anterior" },
  next: { en_us: "Next track", fr_ca: "Piste suivante", es_mx: "Pista siguiente" },
  volume: { en_us: "Volume", fr_ca: "Volume", es_mx: "Volumen" },
  volumeTemplate: { en_us: "Volume #{VOLUME}#%", fr_ca: "Volume #{VOLUME}#%", es_mx: "Volumen #{VOLUME}#%" },
} satisfies Section;
