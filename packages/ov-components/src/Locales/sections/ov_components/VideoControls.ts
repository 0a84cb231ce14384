import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const VideoControls = {
  play: { en_us: "Play", fr_ca: "Lire", es_mx: "Reproducir" },
  pause: { en_us: "Pause", fr_ca: "Pause", es_mx: "Pausar" },
  stop: commonTexts.stop,
  record: { en_us: "Record", fr_ca: "Enregistrer", es_mx: "Grabar" },
  screenshot: { en_us: "Screenshot", fr_ca: "Capture d'écran", es_mx: "Captura de pantalla" },
} satisfies Section;
