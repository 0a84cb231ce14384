import type { Section } from "ov-components/Locales/Text";

export const PhoneHeader = {
  mobileUserLabel: { en_us: "Mobile User", fr_ca: "Utilisateur mobile", es_mx: "Usuario Móvil" },
} satisfies Section;
