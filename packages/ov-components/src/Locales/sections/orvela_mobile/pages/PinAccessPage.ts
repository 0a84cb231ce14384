import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const PinAccessPage = {
  title: commonTexts.passcodeRestrictions,
  descriptionPt1: {
    en_us: "Prevent unauthorized access to the thermostat using a Passcode.",
    fr_ca: "Empêchez l'accès non autorisé au thermostat à l'aide d'un code d'accès.",
    es_mx: "Evite el acceso no autorizado al termostato con un código de acceso.",
  },
  descriptionPt2: {
    en_us: "Main Menu Passcode requires Access Restrictions set to Low, Medium or High.",
    fr_ca:
      "Le code d'accès du menu principal exige des restrictions d'accès de niveau Faible, Moyen ou Élevé.",
    es_mx: "El código del menú principal requiere restricciones de acceso en Baja, Media o Alta.",
  },
  mainPinCheckboxLabel: {
    en_us: "Main Menu Passcode Enabled",
    fr_ca: "Code d'accès du menu principal activé",
    es_mx: "Código del menú principal activado",
  },
  mainPinCheckboxHeader: {
    en_us: "4 Digit Menu Passcode",
    fr_ca: "Code d'accès du menu à 4 chiffres",
    es_mx: "Código del menú de 4 dígitos",
  },
  techPinCheckboxLabel: {
    en_us: "Technician Passcode Enabled",
    fr_ca: "Code d'accès du technicien activé",
    es_mx: "Código del técnico activado",
  },
  techPinCheckboxHeader: {
    en_us: "4 Digit Technician Menu Passcode",
    fr_ca: "Code d'accès du menu du technicien à 4 chiffres",
    es_mx: "Código del menú del técnico de 4 dígitos",
  },
  pinLengthError: {
    en_us: "PIN must be four numeric digits",
    fr_ca: "Le NIP doit comporter quatre chiffres",
    es_mx: "El PIN debe tener cuatro dígitos",
  },
  applyPinsToAdditionalThermostats: {
    en_us: "Apply pins to additional thermostats?",
    fr_ca: "Appliquer les NIP à d'autres thermostats?",
    es_mx: "¿Aplicar los PIN a otros termostatos?",
  },
  savingPinsMessage: {
    en_us: "Saving PINs...",
    fr_ca: "Enregistrement des NIP...",
    es_mx: "Guardando PIN...",
  },
  pinSaveSuccessToast: {
    en_us: "PINs saved successfully.",
    fr_ca: "Les NIP ont été enregistrés.",
    es_mx: "Los PIN se guardaron.",
  },
} satisfies Section;
