import type { Section } from "ov-components/Locales/Text";

export const CreatePinEntryPage = {
  title: { en_us: "Create PIN", fr_ca: "Créer un NIP", es_mx: "Crear PIN" },
  choosePin: { en_us: "Choose a PIN", fr_ca: "Choisissez un NIP", es_mx: "Elija un PIN" },
  repeatPin: {
    en_us: "Enter the PIN again",
    fr_ca: "Entrez le NIP de nouveau",
    es_mx: "Ingrese el PIN de nuevo",
  },
  pinsDiffer: {
    en_us: "PINs do not match. Please try again.",
    fr_ca: "Les NIP ne correspondent pas. Veuillez réessayer.",
    es_mx: "Los PIN no coinciden. Intente de nuevo.",
  },
  pinSavedSuccessfully: {
    en_us: "Your new PIN has been saved.",
    fr_ca: "Votre nouveau NIP a été enregistré.",
    es_mx: "Se guardó su nuevo PIN.",
  },
} satisfies Section;
