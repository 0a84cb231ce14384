import type { Section } from "ov-components/Locales/Text";

export const SolarPanelExtra = {
  notSetUp: {
    en_us: "Your solar system is not set up for access from Orvela.",
    fr_ca: "Votre système solaire n'est pas configuré pour l'accès depuis Orvela.",
    es_mx: "Su sistema solar no está configurado para el acceso desde Orvela.",
  },
  logInTemplate: {
    en_us: "Please log in to #{PORTAL}# and use the Energy tab to enter your Enphase system id and api key.",
    fr_ca:
      "Veuillez ouvrir une session sur #{PORTAL}# et utiliser l'onglet Énergie pour saisir l'identifiant de votre système Enphase et la clé API.",
    es_mx:
      "Inicie sesión en #{PORTAL}# y use la pestaña Energía para ingresar el id de su sistema Enphase y la clave API.",
  },
  summary: { en_us: "Summary", fr_ca: "Sommaire", es_mx: "Resumen" },
  current: { en_us: "Current", fr_ca: "Actuellement", es_mx: "Actual" },
  today: { en_us: "Today", fr_ca: "Aujourd'hui", es_mx: "Hoy" },
  month: { en_us: "Month", fr_ca: "Mois", es_mx: "Mes" },
  lifetime: { en_us: "Lifetime", fr_ca: "Depuis le début", es_mx: "Desde el inicio" },
  savedTemplate: {
    en_us: "$#{DOLLARS}# Saved",
    fr_ca: "#{DOLLARS}#\u00a0$ économisés",
    es_mx: "$#{DOLLARS}# ahorrados",
  },
  history: { en_us: "history", fr_ca: "historique", es_mx: "historial" },
} satisfies Section;
