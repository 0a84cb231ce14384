import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SignUpInfoPage = {
  loading: {
    en_us: "Loading Account Sign Up",
    fr_ca: "Chargement de l'inscription",
    es_mx: "Cargando el registro de la cuenta",
  },
  continue: commonTexts.continue,
} satisfies Section;
