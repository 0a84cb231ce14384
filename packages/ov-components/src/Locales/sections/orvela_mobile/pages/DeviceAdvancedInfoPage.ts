import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const DeviceAdvancedInfoPage = {
  title: commonTexts.advanced,
  /** How the time of the latest update is shown, as formats for dayjs. */
  lastUpdated: {
    today: {
      en_us: "[Last Updated] h:mm A",
      fr_ca: "[Dernière mise à jour :] H [h] mm",
      es_mx: "[Última actualización:] h:mm A",
    },
    yesterday: {
      en_us: "[Last Updated Yesterday]",
      fr_ca: "[Dernière mise à jour : hier]",
      es_mx: "[Última actualización: ayer]",
    },
    earlier: {
      en_us: "[Last Updated] MMM Do",
      fr_ca: "[Dernière mise à jour :] D MMM",
      es_mx: "[Última actualización:] D MMM",
    },
  },
} satisfies Section;
