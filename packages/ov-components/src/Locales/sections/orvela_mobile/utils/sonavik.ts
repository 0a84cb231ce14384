import type { Section } from "ov-components/Locales/Text";

export const sonavik = {
  microphoneNeeded: {
    en_us: "You must grant Orvela permission to use your microphone in order to use voice control.",
    fr_ca: "Vous devez autoriser Orvela à utiliser votre microphone pour vous servir de la commande vocale.",
    es_mx: "Debe permitir que Orvela use su micrófono para usar el control por voz.",
  },
  openSettings: { en_us: "Open Settings", fr_ca: "Ouvrir les réglages", es_mx: "Abrir la configuración" },
} satisfies Section;
