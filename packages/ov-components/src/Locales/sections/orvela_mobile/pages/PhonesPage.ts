import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const PhonesPage = {
  title: commonTexts.users,
  newUserButton: { en_us: "New User", fr_ca: "Nouvel utilisateur", es_mx: "Nuevo usuario" },
} satisfies Section;
