import type { Section } from "ov-components/Locales/Text";

const serviceUnavailable = {
  en_us: "Service Unavailable",
  fr_ca: "Service non disponible",
  es_mx: "Servicio no disponible",
};

export const InternetRequiredPage = {
  title: serviceUnavailable,
  serviceUnavailableLabel: serviceUnavailable,
  serviceUnavailableDescription: {
    en_us:
      "We are unable to communicate with the Vantor servers. Internet access is required for this app to work properly. Please check your data or Wi-Fi settings and try again.",
    fr_ca:
      "Nous ne parvenons pas à communiquer avec les serveurs Vantor. Cette application a besoin d'un accès à Internet pour fonctionner correctement. Veuillez vérifier vos paramètres de données cellulaires ou de Wi-Fi, puis réessayer.",
    es_mx:
      "No podemos comunicarnos con los servidores de Vantor. Esta aplicación necesita acceso a internet para funcionar correctamente. Revise la configuración de datos móviles o de Wi-Fi e intente de nuevo.",
  },
  retryButton: { en_us: "Retry", fr_ca: "Réessayer", es_mx: "Reintentar" },
} satisfies Section;
