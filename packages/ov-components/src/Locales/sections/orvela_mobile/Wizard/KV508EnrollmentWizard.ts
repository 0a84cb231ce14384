import type { Section } from "ov-components/Locales/Text";
import { Enrollment } from "./Enrollment";
import { KV508Shared } from "./KV508Shared";

export const KV508EnrollmentWizard = {
  preparingWizard: {
    en_us: "Preparing Enrollment Wizard",
    fr_ca: "Préparation de l'assistant d'inscription",
    es_mx: "Preparando el asistente de registro",
  },
  milestones: KV508Shared.milestones,
  overview: {
    en_us: "To enroll your thermostat with Orvela, you will:",
    fr_ca: "Pour inscrire votre thermostat auprès d'Orvela, vous devrez :",
    es_mx: "Para registrar su termostato en Orvela, usted deberá:",
  },
  noDetails: {
    en_us: "Orvela is not able to enroll your thermostat at this time. Please try again later.",
    fr_ca: "Orvela ne peut pas inscrire votre thermostat pour le moment. Veuillez réessayer plus tard.",
    es_mx: "Orvela no puede registrar su termostato en este momento. Intente de nuevo más tarde.",
  },
  isInJoinMode: KV508Shared.isInJoinMode,
  connectNext: {
    en_us: "Now let's connect to your thermostat. Please select 'Continue' below.",
    fr_ca: "Connectons-nous maintenant à votre thermostat. Veuillez toucher « Continuer » ci-dessous.",
    es_mx: "Ahora vamos a conectarnos a su termostato. Seleccione «Continuar» abajo.",
  },
  authenticating: {
    en_us: "Authenticating...",
    fr_ca: "Authentification...",
    es_mx: "Autenticando...",
  },
  enrolling: {
    en_us: "Connecting Thermostat to WiFi and Orvela...",
    fr_ca: "Connexion du thermostat au Wi-Fi et à Orvela...",
    es_mx: "Conectando el termostato al Wi-Fi y a Orvela...",
  },
  isEnrolled: {
    en_us: "Congratulations! Your thermostat is now enrolled in Orvela.",
    fr_ca: "Félicitations! Votre thermostat est maintenant inscrit auprès d'Orvela.",
    es_mx: "¡Felicidades! Su termostato ya está registrado en Orvela.",
  },
  returnToHomeScreen: {
    en_us: "Press the 'Done' button three times to return to your thermostat's home screen.",
    fr_ca: "Appuyez trois fois sur le bouton « Done » pour revenir à l'écran d'accueil du thermostat.",
    es_mx: "Presione tres veces el botón «Done» para volver a la pantalla de inicio del termostato.",
  },
  thenStartOver: {
    en_us: "Then, select 'Start Over' below to restart the enrollment process.",
    fr_ca: "Touchez ensuite « Recommencer » ci-dessous pour reprendre l'inscription.",
    es_mx: "Luego seleccione «Empezar de nuevo» abajo para reiniciar el registro.",
  },
} satisfies Section;

/** The titles of the wizard's steps and groups of steps. A step without a title shows the title of its group. */
export const KV508EnrollmentWizardTitle = {
  "00_prepare_enrollment": {
    en_us: "Enroll KV508 Thermostat",
    fr_ca: "Inscrire un thermostat KV508",
    es_mx: "Registrar termostato KV508",
  },
  "01_putting_thermostat_in_join_mode": KV508Shared.titles.joinMode,
  "02_connect_device_to_thermostat": KV508Shared.titles.connection,
  "03_choose_wifi_network_for_thermostat": KV508Shared.titles.network,
  "04_thermostat_connects_to_orvela": KV508Shared.titles.connecting,
  "04_thermostat_connects_to_orvela/StepConfigure508ChildSchema": {
    en_us: "Configure Thermostat",
    fr_ca: "Configurer le thermostat",
    es_mx: "Configurar termostato",
  },
  "04_thermostat_connects_to_orvela/Step508SuccessfullyConnected": Enrollment.succeeded,
  "05_recovery": {
    en_us: "Return to the Home Screen",
    fr_ca: "Revenir à l'écran d'accueil",
    es_mx: "Volver a la pantalla de inicio",
  },
  errors: KV508Shared.titles.error,
  "errors/ErrorClientUnableToConnectToThermostat": {
    en_us: "Unable to Enroll Thermostat",
    fr_ca: "Impossible d'inscrire le thermostat",
    es_mx: "No se puede registrar el termostato",
  },
} satisfies Section;
