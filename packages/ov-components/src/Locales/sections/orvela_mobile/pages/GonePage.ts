import type { Section } from "ov-components/Locales/Text";

export const GonePage = {
  device: {
    en_us: "This device has been removed.",
    fr_ca: "Cet appareil a été retiré.",
    es_mx: "Este dispositivo fue eliminado.",
  },
  building: {
    en_us: "This building has been deleted.",
    fr_ca: "Ce bâtiment a été supprimé.",
    es_mx: "Este edificio fue eliminado.",
  },
  phone: {
    en_us: "This user has been deleted.",
    fr_ca: "Cet utilisateur a été supprimé.",
    es_mx: "Este usuario fue eliminado.",
  },
  automation: {
    en_us: "This automation has been deleted.",
    fr_ca: "Cette automatisation a été supprimée.",
    es_mx: "Esta automatización fue eliminada.",
  },
} satisfies Section;
