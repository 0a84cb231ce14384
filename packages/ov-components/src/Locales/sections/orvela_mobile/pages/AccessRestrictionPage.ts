import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const AccessRestrictionPage = {
  title: {
    en_us: "Access Restrictions",
    fr_ca: "Restrictions d'accès",
    es_mx: "Restricciones de acceso",
  },
  description: {
    en_us: "Access Restrictions can block or limit features and restrict settings on your thermostat.",
    fr_ca:
      "Les restrictions d'accès peuvent bloquer ou limiter des fonctions et des réglages de votre thermostat.",
    es_mx: "Las restricciones de acceso pueden bloquear o limitar funciones y ajustes de su termostato.",
  },
  arNoneLabel: commonTexts.none,
  arNoneText: {
    en_us: "Allow access to all features in MENU and SETTINGS screens allows the user to change everything.",
    fr_ca:
      "Donne accès à toutes les fonctions des écrans MENU et SETTINGS : l'utilisateur peut tout modifier.",
    es_mx: "Da acceso a todas las funciones de las pantallas MENU y SETTINGS: el usuario puede cambiar todo.",
  },
  arLowLabel: commonTexts.low,
  arLowText: {
    en_us:
      "Disables access to the MENU screen but allows SYSTEM and FAN MODE changes and as well as temperature setpoint adjustment and timed overrides.",
    fr_ca:
      "Bloque l'écran MENU, mais permet de changer les modes SYSTEM et FAN, de régler les consignes de température et de lancer des dérogations temporaires.",
    es_mx:
      "Bloquea la pantalla MENU, pero permite cambiar los modos SYSTEM y FAN, ajustar la temperatura e iniciar anulaciones temporales.",
  },
  arMediumLabel: { en_us: "Medium", fr_ca: "Moyen", es_mx: "Media" },
  arMediumText: {
    en_us:
      "Disables access to the MENU screen and SYSTEM and FAN MODE but allows temperature setpoint adjustment and timed overrides.",
    fr_ca:
      "Bloque l'écran MENU et les modes SYSTEM et FAN, mais permet de régler les consignes de température et de lancer des dérogations temporaires.",
    es_mx:
      "Bloquea la pantalla MENU y los modos SYSTEM y FAN, pero permite ajustar la temperatura e iniciar anulaciones temporales.",
  },
  arHighLabel: { en_us: "High", fr_ca: "Élevé", es_mx: "Alta" },
  arHighText: {
    en_us:
      "Allows users to start a timed override when unoccupied or change temperature setpoints on HOME screen when occupied.",
    fr_ca:
      "Permet seulement de lancer une dérogation temporaire quand le lieu est inoccupé, ou de changer les consignes de température à l'écran HOME quand il est occupé.",
    es_mx:
      "Solo permite iniciar una anulación temporal cuando el lugar está desocupado, o cambiar la temperatura en la pantalla HOME cuando está ocupado.",
  },
  applyToAdditional: {
    en_us: "Apply access restriction to additional thermostats?",
    fr_ca: "Appliquer les restrictions d'accès à d'autres thermostats?",
    es_mx: "¿Aplicar las restricciones de acceso a otros termostatos?",
  },
  saving: {
    en_us: "Saving Access Restriction...",
    fr_ca: "Enregistrement des restrictions d'accès...",
    es_mx: "Guardando restricciones de acceso...",
  },
  saveSuccessful: {
    en_us: "Access Restrictions saved successfully.",
    fr_ca: "Les restrictions d'accès ont été enregistrées.",
    es_mx: "Las restricciones de acceso se guardaron.",
  },
} satisfies Section;
