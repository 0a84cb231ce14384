import type { Section } from "ov-components/Locales/Text";

/** Texts of all wizards that enrol a device through its own access point. */
export const Enrollment = {
  timeLimit: {
    en_us:
      "You will have 10 minutes to complete these tasks once you start. Typically, this takes less than 5 minutes.",
    fr_ca:
      "Une fois l'inscription commencée, vous aurez 10 minutes pour effectuer ces étapes. Il faut habituellement moins de 5 minutes.",
    es_mx:
      "Una vez que empiece, tendrá 10 minutos para completar estas tareas. Normalmente se tarda menos de 5 minutos.",
  },
  start: {
    en_us: "Select 'Continue' below to start.",
    fr_ca: "Touchez « Continuer » ci-dessous pour commencer.",
    es_mx: "Seleccione «Continuar» abajo para empezar.",
  },
  preparing: {
    en_us: "Preparing thermostat enrollment...",
    fr_ca: "Préparation de l'inscription du thermostat...",
    es_mx: "Preparando el registro del termostato...",
  },
  errorOccurred: {
    en_us: "An enrollment error occurred:",
    fr_ca: "Une erreur d'inscription s'est produite :",
    es_mx: "Ocurrió un error de registro:",
  },
  restart: {
    en_us: "The enrollment process will need to be restarted. Please select 'Continue' below.",
    fr_ca: "L'inscription devra être reprise du début. Veuillez toucher « Continuer » ci-dessous.",
    es_mx: "Será necesario reiniciar el registro. Seleccione «Continuar» abajo.",
  },
  succeeded: {
    en_us: "Enrollment Succeeded",
    fr_ca: "Inscription réussie",
    es_mx: "Registro completado",
  },
  finish: {
    en_us: "Select 'Finish' below to return to the Dashboard.",
    fr_ca: "Touchez « Terminer » ci-dessous pour revenir au tableau de bord.",
    es_mx: "Seleccione «Finalizar» abajo para volver al tablero.",
  },
} satisfies Section;
