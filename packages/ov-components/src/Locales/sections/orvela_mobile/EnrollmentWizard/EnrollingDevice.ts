import type { Section } from "ov-components/Locales/Text";

export const EnrollingDevice = {
  enrollmentSuccessfulTemplate: {
    en_us: "Successfully enrolled #{NAME}#.",
    fr_ca: "Enregistré avec succès #{NAME}#.",
    es_mx: "#{NAME}# Inscrito exitosamente",
  },
  enrollmentFailed: {
    en_us: "Enrollment failed.",
    fr_ca: "L'inscription a échoué.",
    es_mx: "Falla al Inscribir.",
  },
} satisfies Section;
