import type { Section } from "ov-components/Locales/Text";

export const UserCodeList = {
  title: { en_us: "User Codes", fr_ca: "Codes d'utilisateur", es_mx: "Códigos de usuario" },
  addUserCode: { en_us: "Add User Code", fr_ca: "Ajouter un code", es_mx: "Agregar código" },
} satisfies Section;
