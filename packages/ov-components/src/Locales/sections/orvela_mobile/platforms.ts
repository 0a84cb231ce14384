import type { Section } from "ov-components/Locales/Text";

/** Texts about features of the phone that the app uses, such as fingerprints and location. */
export const platforms = {
  fingerprint: { en_us: "fingerprint", fr_ca: "empreinte digitale", es_mx: "huella digital" },
  geofencingNeedsLocation: {
    en_us: "Orvela needs Location Services to be enabled to use geofencing.",
    fr_ca: "Les services de localisation doivent être activés pour qu'Orvela utilise le géorepérage.",
    es_mx: "Los servicios de ubicación deben estar activados para que Orvela use las geocercas.",
  },
  openLocationSettings: {
    en_us:
      "Location Services must be enabled for geofencing to function.\n\nPlease open your Settings app and go to Privacy ➔ Location Services to enable Location Services.",
    fr_ca:
      "Le service de localisation doit être activé pour que le géorepérage fonctionne.\n\nVeuillez ouvrir l'application Réglages, puis Confidentialité ➔ Service de localisation pour l'activer.",
    es_mx:
      "La localización debe estar activada para que funcionen las geocercas.\n\nAbra la app Configuración y vaya a Privacidad ➔ Localización para activarla.",
  },
} satisfies Section;
