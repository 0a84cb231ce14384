import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const Lock = {
  lock: { en_us: "Lock", fr_ca: "Verrouiller", es_mx: "Bloquear" },
  activate: commonTexts.activate,
  locking: { en_us: "Locking…", fr_ca: "Verrouillage…", es_mx: "Bloqueando…" },
  unlocking: { en_us: "Unlocking…", fr_ca: "Ouverture…", es_mx: "Desbloqueando…" },
  lockingTemplate: {
    en_us: "Locking '#{NAME}#'",
    fr_ca: "Verrouillage de « #{NAME}# »",
    es_mx: "Bloqueando «#{NAME}#»",
  },
  unlockingTemplate: {
    en_us: "Unlocking '#{NAME}#'",
    fr_ca: "Déverrouillage de « #{NAME}# »",
    es_mx: "Desbloqueando «#{NAME}#»",
  },
  activatingTemplate: commonTexts.activatingTemplate,
} satisfies Section;
