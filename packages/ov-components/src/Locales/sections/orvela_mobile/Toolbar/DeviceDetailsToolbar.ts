import { commonTexts } from "ov-components/Locales/commonTexts";
import { VantorThermostatHeader } from "ov-components/Locales/sections/orvela_mobile/details/VantorThermostatHeader";
import type { Section } from "ov-components/Locales/Text";

export const DeviceDetailsToolbar = {
  schedulesLabel: { en_us: "Schedules", fr_ca: "Horaires", es_mx: "Horarios" },
  setpointsLabel: { en_us: "Setpoints", fr_ca: "Consignes", es_mx: "Temperaturas" },
  eventsLabel: commonTexts.events,
  historyLabel: { en_us: "History", fr_ca: "Historique", es_mx: "Historial" },
  settingsLabel: commonTexts.settings,
  loadingSetpoints: {
    en_us: "Loading Setpoints",
    fr_ca: "Chargement des consignes",
    es_mx: "Cargando temperaturas",
  },
  loadingSchedule: {
    en_us: "Loading thermostat schedule",
    fr_ca: "Chargement de l'horaire du thermostat",
    es_mx: "Cargando el horario del termostato",
  },
  loadingScheduleList: {
    en_us: "Loading schedule list",
    fr_ca: "Chargement de la liste des horaires",
    es_mx: "Cargando la lista de horarios",
  },
  loadingDefaultSchedule: {
    en_us: "Loading default schedule",
    fr_ca: "Chargement de l'horaire par défaut",
    es_mx: "Cargando el horario predeterminado",
  },
  thermostatNotconnected: VantorThermostatHeader.notConnected,
  scheduleDisabledEnableCallToAction: {
    en_us: "Scheduling is disabled on this thermostat. Enable scheduling?",
    fr_ca: "Les horaires sont désactivés sur ce thermostat. Les activer?",
    es_mx: "Los horarios están desactivados en este termostato. ¿Desea activarlos?",
  },
  scheduleLoadFailure: {
    en_us: "Failed to load thermostat's active schedule. Do you want to choose a saved schedule?",
    fr_ca: "Impossible de charger l'horaire actif du thermostat. Voulez-vous choisir un horaire enregistré?",
    es_mx: "No se pudo cargar el horario activo del termostato. ¿Desea elegir un horario guardado?",
  },
} satisfies Section;
