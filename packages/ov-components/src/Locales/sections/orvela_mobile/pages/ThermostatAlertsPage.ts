import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

/** Texts of the list of a thermostat's alerts and of the pages on which they are set. */
export const ThermostatAlertsPage = {
  title: commonTexts.alerts,
  faultAlert: {
    en_us: "Thermostat Fault Alerts",
    fr_ca: "Alertes de défaillance du thermostat",
    es_mx: "Alertas de fallas del termostato",
  },
  faultsEnabled: {
    en_us: "Thermostat Fault Alerts Enabled",
    fr_ca: "Alertes de défaillance du thermostat activées",
    es_mx: "Alertas de fallas del termostato activadas",
  },
  highLowAlertTitle: {
    en_us: "Space Temperature Alert",
    fr_ca: "Alerte de température ambiante",
    es_mx: "Alerta de temperatura ambiente",
  },
  highLowEnabled: {
    en_us: "Space Temperature Alert Enabled",
    fr_ca: "Alerte de température ambiante activée",
    es_mx: "Alerta de temperatura ambiente activada",
  },
  humidityAlertTitle: {
    en_us: "Humidity Alert",
    fr_ca: "Alerte d'humidité",
    es_mx: "Alerta de humedad",
  },
  humidityEnabled: {
    en_us: "Humidity Alert Enabled",
    fr_ca: "Alerte d'humidité activée",
    es_mx: "Alerta de humedad activada",
  },
  /** For alerts of sensors that are wired to the thermostat. The sensor's name replaces "#{LABEL}#". */
  sensorAlertTemplate: {
    en_us: "#{LABEL}# Alert",
    fr_ca: "Alerte « #{LABEL}# »",
    es_mx: "Alerta «#{LABEL}#»",
  },
  sensorAlertEnabledTemplate: {
    en_us: "#{LABEL}# Alert Enabled",
    fr_ca: "Alerte « #{LABEL}# » activée",
    es_mx: "Alerta «#{LABEL}#» activada",
  },
  alertState: {
    en_us: "Alert sent when the state is",
    fr_ca: "Alerte envoyée quand l'état est",
    es_mx: "Se envía una alerta cuando el estado es",
  },
  on: { en_us: "On", fr_ca: "Activé", es_mx: "Encendido" },
  off: { en_us: "Off", fr_ca: "Désactivé", es_mx: "Apagado" },
  highLowAlertError1: {
    en_us: "High and low limit cannot be same",
    fr_ca: "Les limites supérieure et inférieure ne peuvent pas être identiques",
    es_mx: "El límite superior y el inferior no pueden ser iguales",
  },
  highLowAlertError2: {
    en_us: "Higher limit must be greater than lower limit",
    fr_ca: "La limite supérieure doit être plus élevée que la limite inférieure",
    es_mx: "El límite superior debe ser mayor que el inferior",
  },
  applyAlertsToAdditionalStats: {
    en_us: "Apply alert settings to additional thermostats?",
    fr_ca: "Appliquer les paramètres d'alerte à d'autres thermostats?",
    es_mx: "¿Aplicar la configuración de alertas a otros termostatos?",
  },
  savingAlerts: {
    en_us: "Saving Alerts...",
    fr_ca: "Enregistrement des alertes...",
    es_mx: "Guardando alertas...",
  },
  saveSuccessful: {
    en_us: "Alerts saved successfully.",
    fr_ca: "Les alertes ont été enregistrées.",
    es_mx: "Las alertas se guardaron.",
  },
} satisfies Section;
