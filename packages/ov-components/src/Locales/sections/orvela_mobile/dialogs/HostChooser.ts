import type { Section } from "ov-components/Locales/Text";

export const HostChooser = {
  title: { en_us: "Choose Host", fr_ca: "Choisir le serveur", es_mx: "Elegir servidor" },
  placeholder: { en_us: "Choose a host...", fr_ca: "Choisir un serveur...", es_mx: "Elija un servidor..." },
} satisfies Section;
