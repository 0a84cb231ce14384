import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const device = {
  name: commonTexts.name,
  connected: { en_us: "Connected", fr_ca: "Connecté", es_mx: "Conectado" },
  disconnected: { en_us: "Disconnected", fr_ca: "Déconnecté", es_mx: "Desconectado" },
  levelTemplate: { en_us: "Level: #{LEVEL}#%", fr_ca: "Niveau : #{LEVEL}#%", es_mx: "Nivel: #{LEVEL}#%" },
  unknown: commonTexts.unknown,
  energy: { en_us: "Energy", fr_ca: "Énergie", es_mx: "Energía" },
} satisfies Section;
