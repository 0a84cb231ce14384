import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const TransferAccountInfoPage = {
  loading: {
    en_us: "Loading Account Transfer",
    fr_ca: "Chargement du transfert de compte",
    es_mx: "Cargando la transferencia de la cuenta",
  },
  continue: commonTexts.continue,
} satisfies Section;
