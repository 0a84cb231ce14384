import type { Section } from "ov-components/Locales/Text";

export const SlideToUnlock = {
  locked: { en_us: "Locked", fr_ca: "Verrouillé", es_mx: "Bloqueado" },
  unlocked: { en_us: "Unlocked", fr_ca: "Déverrouillé", es_mx: "Desbloqueado" },
} satisfies Section;
