import { commonTexts } from "ov-components/Locales/commonTexts";
import { AppBarButtons } from "ov-components/Locales/sections/orvela_mobile/AppBarButtons";
import { VantorScheduleChooser } from "ov-components/Locales/sections/orvela_mobile/Toolbar/VantorScheduleChooser";
import type { Section } from "ov-components/Locales/Text";

export const ThermostatScheduleEditPage = {
  index: {
    activeScheduleTitle: { en_us: "Active Schedule", fr_ca: "Horaire actif", es_mx: "Horario activo" },
    discardConfirmation: {
      en_us: "Are you sure you want to discard any changes to the schedule?",
      fr_ca: "Voulez-vous vraiment abandonner les modifications apportées à l'horaire?",
      es_mx: "¿Seguro que desea descartar los cambios del horario?",
    },
    /**
     * Keep this text short: toasts with long texts stay until the user dismisses them, but this message is soon
     * outdated.
     */
    changesAreBack: {
      en_us: "Your changes are still here, not yet applied.",
      fr_ca: "Vos modifications sont là, non appliquées.",
      es_mx: "Sus cambios siguen aquí, sin aplicar.",
    },
    discardButton: { en_us: "Discard", fr_ca: "Abandonner", es_mx: "Descartar" },
    savedSchedulesTitle: VantorScheduleChooser.savedSchedulesTitle,
    emptySavedSchedulesMessage: VantorScheduleChooser.emptyMessage,
    loadButton: AppBarButtons.loadButton,
    saveAsTitle: AppBarButtons.saveAsButton,
    mustHaveANameWarning: {
      en_us: "You must give the schedule a name.",
      fr_ca: "Vous devez donner un nom à l'horaire.",
      es_mx: "Debe darle un nombre al horario.",
    },
    SaveButton: commonTexts.save,
    initialSaveText: { en_us: "Saved Schedule", fr_ca: "Horaire enregistré", es_mx: "Horario guardado" },
  },
  actions: {
    savingScheduleMessage: {
      en_us: "Saving schedule",
      fr_ca: "Enregistrement de l'horaire",
      es_mx: "Guardando el horario",
    },
    savedAsNameTemplate: {
      en_us: "Saved current schedule as #{NAME}#",
      fr_ca: "Horaire actuel enregistré sous #{NAME}#",
      es_mx: "Horario actual guardado como #{NAME}#",
    },
    scheduleAlreadyExistsTemplate: {
      en_us: "[#{NAME}#] already exists.\nDo you want to replace it?",
      fr_ca: "[#{NAME}#] existe déjà.\nVoulez-vous le remplacer?",
      es_mx: "[#{NAME}#] ya existe.\n¿Desea reemplazarlo?",
    },
    yes: commonTexts.yes,
    no: commonTexts.no,
    couldntLoadSchedule: {
      en_us: "Couldn't load that schedule",
      fr_ca: "Impossible de charger cet horaire",
      es_mx: "No se pudo cargar ese horario",
    },
    scheduleInvalidTemplate: {
      en_us: "#{NAME}# is invalid and cannot be loaded.",
      fr_ca: "#{NAME}# n'est pas valide et ne peut pas être chargé.",
      es_mx: "#{NAME}# no es válido y no se puede cargar.",
    },
    scheduleDoesNotMatchTempScaleTemplate: {
      en_us: "#{NAME}# does not match the temperature scale of the thermostat.",
      fr_ca: "#{NAME}# ne correspond pas à l'échelle de température du thermostat.",
      es_mx: "#{NAME}# no coincide con la escala de temperatura del termostato.",
    },
    deletingScheduleTemplate: {
      en_us: "Deleting '#{NAME}#'",
      fr_ca: "Suppression de « #{NAME}# »",
      es_mx: "Eliminando «#{NAME}#»",
    },
    savingSchedule: {
      en_us: "Saving thermostat schedule",
      fr_ca: "Enregistrement de l'horaire du thermostat",
      es_mx: "Guardando el horario del termostato",
    },
    savingSchedules: {
      en_us: "Saving schedules...",
      fr_ca: "Enregistrement des horaires...",
      es_mx: "Guardando los horarios...",
    },
    scheduleSaveSuccess: {
      en_us: "Schedules saved successfully.",
      fr_ca: "Les horaires ont été enregistrés.",
      es_mx: "Los horarios se guardaron correctamente.",
    },
    applyScheduleToAdditionalStats: {
      en_us: "Apply schedule to additional thermostats?",
      fr_ca: "Appliquer l'horaire à d'autres thermostats?",
      es_mx: "¿Aplicar el horario a otros termostatos?",
    },
    loadedScheduleTemplate: {
      en_us: 'Loaded "#{NAME}#"',
      fr_ca: "« #{NAME}# » est chargé",
      es_mx: "Se cargó «#{NAME}#»",
    },
  },
} satisfies Section;
