import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const DeviceAdvancedSettingItemList = {
  alertsLabel: commonTexts.alerts,
  advancedLabel: commonTexts.advanced,
  accessLevelLabel: {
    en_us: "Restrictions: Access Level",
    fr_ca: "Restrictions : niveau d'accès",
    es_mx: "Restricciones: nivel de acceso",
  },
  passcodeLabel: commonTexts.passcodeRestrictions,
  wifiLabel: {
    en_us: "Reconfigure WiFi Connection...",
    fr_ca: "Reconfigurer la connexion Wi-Fi...",
    es_mx: "Reconfigurar la conexión Wi-Fi...",
  },
  removeDeviceLabelTemplate: {
    en_us: "Remove #{NAME}# from Vantor",
    fr_ca: "Retirer #{NAME}# de Vantor",
    es_mx: "Quitar #{NAME}# de Vantor",
  },
  removeConfirmationTemplate: {
    en_us: "Are you sure you want to remove #{NAME}# from Vantor?",
    fr_ca: "Voulez-vous vraiment retirer #{NAME}# de Vantor?",
    es_mx: "¿Seguro que desea quitar #{NAME}# de Vantor?",
  },
  unenrollingTemplate: {
    en_us: "Unenrolling #{NAME}#",
    fr_ca: "Désinscription de #{NAME}#",
    es_mx: "Cancelando el registro de #{NAME}#",
  },
} satisfies Section;
