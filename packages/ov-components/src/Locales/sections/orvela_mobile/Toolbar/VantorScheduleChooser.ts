import { AppBarButtons } from "ov-components/Locales/sections/orvela_mobile/AppBarButtons";
import type { Section } from "ov-components/Locales/Text";

export const VantorScheduleChooser = {
  savedSchedulesTitle: {
    en_us: "Saved Schedules",
    fr_ca: "Horaires enregistrés",
    es_mx: "Horarios guardados",
  },
  emptyMessage: {
    en_us: "You haven't saved any schedules yet.",
    fr_ca: "Vous n'avez encore enregistré aucun horaire.",
    es_mx: "Aún no ha guardado ningún horario.",
  },
  load: AppBarButtons.loadButton,
} satisfies Section;
