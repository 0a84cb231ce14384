import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ThermostatSchedule = {
  cannotCreateTemplate: {
    en_us:
      "Cannot create a new period. There is a maximum of #{MAXOCCPERIODSPERDAY}# occupied periods per day.",
    fr_ca:
      "Impossible de créer une nouvelle période. Le maximum est de #{MAXOCCPERIODSPERDAY}# périodes occupées par jour.",
    es_mx:
      "No se puede crear un período nuevo. El máximo es de #{MAXOCCPERIODSPERDAY}# períodos ocupados por día.",
  },
  // The name of a new period. It must contain only characters that the period editor accepts.
  newPeriod: { en_us: "New Period", fr_ca: "Nouveau", es_mx: "Nuevo" },
  precedingPeriod: {
    en_us: "The preceding period is too close to create a new period.",
    fr_ca: "La période précédente est trop proche pour créer une nouvelle période.",
    es_mx: "El período anterior está demasiado cerca para crear un período nuevo.",
  },
  followingPeriod: {
    en_us: "The following period is too close to create a new period.",
    fr_ca: "La période suivante est trop proche pour créer une nouvelle période.",
    es_mx: "El período siguiente está demasiado cerca para crear un período nuevo.",
  },
  occupied: commonTexts.occupied,
  unoccupied: commonTexts.unoccupied,
  mustHaveOnePeriod: {
    en_us: "A day must have at least one time period.",
    fr_ca: "Une journée doit compter au moins une période.",
    es_mx: "Un día debe tener al menos un período.",
  },
  cannotDelete: {
    en_us: "You cannot delete the last time period.",
    fr_ca: "Vous ne pouvez pas supprimer la dernière période.",
    es_mx: "No puede eliminar el último período.",
  },
} satisfies Section;
