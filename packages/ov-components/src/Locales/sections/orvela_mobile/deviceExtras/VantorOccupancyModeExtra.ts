import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const VantorOccupancyModeExtra = {
  occupied: commonTexts.occupied,
  unoccupied: commonTexts.unoccupied,
  occupiedTimeRemaining: {
    en_us: "Occupied Time Remaining",
    fr_ca: "Temps d'occupation restant",
    es_mx: "Tiempo de ocupación restante",
  },
  restartOverride: { en_us: "Restart the time", fr_ca: "Relancer la durée", es_mx: "Reiniciar el tiempo" },
  changingOccupancy: {
    en_us: "Changing Occupancy",
    fr_ca: "Changement de l'occupation",
    es_mx: "Cambiando la ocupación",
  },
  endOverride: { en_us: "End now", fr_ca: "Terminer maintenant", es_mx: "Terminar ahora" },
} satisfies Section;
