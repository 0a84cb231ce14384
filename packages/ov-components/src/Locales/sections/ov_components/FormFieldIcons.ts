import type { Section } from "ov-components/Locales/Text";

export const FormFieldIcons = {
  fieldInfo: {
    en_us: "Field info",
    fr_ca: "Renseignements sur le champ",
    es_mx: "Información del campo",
  },
  ok: { en_us: "Ok", fr_ca: "OK", es_mx: "OK" },
  showPassword: {
    en_us: "Show password",
    fr_ca: "Afficher le mot de passe",
    es_mx: "Mostrar la contraseña",
  },
  hidePassword: {
    en_us: "Hide password",
    fr_ca: "Masquer le mot de passe",
    es_mx: "Ocultar la contraseña",
  },
} satisfies Section;
