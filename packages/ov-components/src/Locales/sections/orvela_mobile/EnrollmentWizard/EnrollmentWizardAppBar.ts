import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const EnrollmentWizardAppBar = {
  connect: commonTexts.connectNewDevice,
  enroll: { en_us: "Enroll #{DEVICE}#", fr_ca: "Inscrire #{DEVICE}#", es_mx: "Inscribir #{DEVICE}#" },
  enrolling: {
    en_us: "Enrolling #{DEVICE}#",
    fr_ca: "Inscription #{DEVICE}#",
    es_mx: "Inscribiendo #{DEVICE}#",
  },
  /** Shown if the server sends no name for the device. */
  device: { en_us: "Device", fr_ca: "Appareil", es_mx: "Dispositivo" },
} satisfies Section;
