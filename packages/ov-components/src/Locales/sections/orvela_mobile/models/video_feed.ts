import type { Section } from "ov-components/Locales/Text";

export const video_feed = {
  openFailure: {
    en_us: "There was an error opening the video feed.",
    fr_ca: "Une erreur s'est produite à l'ouverture du flux vidéo.",
    es_mx: "Ocurrió un error al abrir la transmisión de video.",
  },
  recordFailure: {
    en_us: "An error occurred starting the recording.",
    fr_ca: "Une erreur s'est produite au démarrage de l'enregistrement.",
    es_mx: "Ocurrió un error al iniciar la grabación.",
  },
  closeFailure: {
    en_us: "There was an error closing the video feed.",
    fr_ca: "Une erreur s'est produite à la fermeture du flux vidéo.",
    es_mx: "Ocurrió un error al cerrar la transmisión de video.",
  },
} satisfies Section;
