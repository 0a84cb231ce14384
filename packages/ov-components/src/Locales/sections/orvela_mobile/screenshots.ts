import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const screenshots = {
  saveFailure: {
    en_us: "An error occurred while saving this screenshot.",
    fr_ca: "Une erreur s'est produite à l'enregistrement de cette capture d'écran.",
    es_mx: "Ocurrió un error al guardar esta captura de pantalla.",
  },
  notSaved: {
    en_us: "Screenshot failed to save",
    fr_ca: "La capture d'écran n'a pas été enregistrée",
    es_mx: "No se pudo guardar la captura de pantalla",
  },
  photosNeeded: {
    en_us: "Orvela needs access to Photos to save screenshots.",
    fr_ca: "Orvela a besoin d'accéder à Photos pour enregistrer les captures d'écran.",
    es_mx: "Orvela necesita acceso a Fotos para guardar capturas de pantalla.",
  },
  photosHint: {
    en_us: "Please open your Settings app and go to",
    fr_ca: "Veuillez ouvrir l'application Réglages et aller à",
    es_mx: "Abra la app Configuración y vaya a",
  },
  photosPath: {
    en_us: "Privacy → Photos",
    fr_ca: "Confidentialité → Photos",
    es_mx: "Privacidad → Fotos",
  },
  storageNeeded: {
    en_us: "Orvela needs storage permission to save screenshots.",
    fr_ca: "Orvela a besoin de l'autorisation de stockage pour enregistrer les captures d'écran.",
    es_mx: "Orvela necesita permiso de almacenamiento para guardar capturas de pantalla.",
  },
  storageHintTemplate: {
    en_us: "Please open #{SETTINGS}# and enable the Storage app permission.",
    fr_ca: "Veuillez ouvrir les #{SETTINGS}# et activer l'autorisation Stockage de l'application.",
    es_mx: "Abra #{SETTINGS}# y active el permiso Almacenamiento de la app.",
  },
  settings: commonTexts.settings,
} satisfies Section;
