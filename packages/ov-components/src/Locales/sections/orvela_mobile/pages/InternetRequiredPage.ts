import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

const serviceUnavailable = {
  en_us: "Service Unavailable",
  fr_ca: "Service non disponible",
  es_mx: "Servicio no disponible",
};

export const InternetRequiredPage = {
  title: serviceUnavailable,
  serviceUnavailableLabel: serviceUnavailable,
  serviceUnavailableDescription: commonTexts.internetRequired,
  retryButton: commonTexts.retry,
} satisfies Section;
