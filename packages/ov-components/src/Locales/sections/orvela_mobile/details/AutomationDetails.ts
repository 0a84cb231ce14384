import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AutomationDetails = {
  events: commonTexts.events,
  enabled: { en_us: "Enabled", fr_ca: "Activée", es_mx: "Activada" },
  showOnDashboard: {
    en_us: "Show On Dashboard",
    fr_ca: "Afficher sur le tableau de bord",
    es_mx: "Mostrar en el panel",
  },
  updating: {
    en_us: "Updating automation",
    fr_ca: "Mise à jour de l'automatisation",
    es_mx: "Actualizando la automatización",
  },
  deleteConfirmation: {
    en_us: "Are you sure you want to delete this automation?",
    fr_ca: "Voulez-vous vraiment supprimer cette automatisation?",
    es_mx: "¿Seguro que desea eliminar esta automatización?",
  },
} satisfies Section;
