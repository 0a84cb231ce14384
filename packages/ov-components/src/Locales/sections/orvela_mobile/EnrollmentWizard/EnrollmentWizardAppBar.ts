import type { Section } from "ov-components/Locales/Text";

export const EnrollmentWizardAppBar = {
  connect: {
    en_us: "Connect New Device",
    fr_ca: "Connecter un nouvel appareil",
    es_mx: "Conectar nuevo dispositivo",
  },
  enroll: { en_us: "Enroll #{DEVICE}#", fr_ca: "Inscrire #{DEVICE}#", es_mx: "Inscribir #{DEVICE}#" },
  enrolling: {
    en_us: "Enrolling #{DEVICE}#",
    fr_ca: "Inscription #{DEVICE}#",
    es_mx: "Inscribiendo #{DEVICE}#",
  },
  /** In the place of a name that the server doesn't tell. */
  device: { en_us: "Device", fr_ca: "Appareil", es_mx: "Dispositivo" },
} satisfies Section;
