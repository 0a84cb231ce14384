import type { Section } from "ov-components/Locales/Text";
import { KV508Shared } from "./KV508Shared";

export const KV508WifiConfigurationWizard = {
  preparing: {
    en_us: "Preparing WiFi Configuration Wizard",
    fr_ca: "Préparation de l'assistant de configuration Wi-Fi",
    es_mx: "Preparando el asistente de configuración de Wi-Fi",
  },
  milestones: {
    disconnect: {
      en_us: "Disconnect your thermostat from the current network",
      fr_ca: "Déconnecter le thermostat du réseau actuel",
      es_mx: "Desconectar el termostato de la red actual",
    },
    ...KV508Shared.milestones,
  },
  overview: {
    en_us: "To reconfigure your WiFi connection, you will:",
    fr_ca: "Pour reconfigurer votre connexion Wi-Fi, vous devrez :",
    es_mx: "Para reconfigurar su conexión Wi-Fi, usted deberá:",
  },
  start: {
    en_us: "Typically, this only takes about 5 minutes. Select 'Continue' below to start.",
    fr_ca: "Il faut habituellement environ 5 minutes. Touchez « Continuer » ci-dessous pour commencer.",
    es_mx: "Normalmente solo se tarda unos 5 minutos. Seleccione «Continuar» abajo para empezar.",
  },
  leaveNetwork: {
    en_us:
      "'Leave Network' should now be displayed along the top of your thermostat screen. Press the 'Yes' button.",
    fr_ca:
      "« Leave Network » devrait maintenant s'afficher en haut de l'écran du thermostat. Appuyez sur le bouton « Yes ».",
    es_mx:
      "Ahora debería aparecer «Leave Network» en la parte superior de la pantalla del termostato. Presione el botón «Yes».",
  },
  skipLeaving: {
    en_us: "If 'Leave Network' is not displayed, skip this step.",
    fr_ca: "Si « Leave Network » ne s'affiche pas, passez cette étape.",
    es_mx: "Si no aparece «Leave Network», omita este paso.",
  },
  hasLeft: {
    en_us: "Congratulations! You have disconnected your thermostat from the network.",
    fr_ca: "Félicitations! Votre thermostat est déconnecté du réseau.",
    es_mx: "¡Felicidades! Ha desconectado su termostato de la red.",
  },
  joinModeNext: {
    en_us: "Please select 'Continue' below to put your thermostat into Join Mode.",
    fr_ca: "Veuillez toucher « Continuer » ci-dessous pour mettre votre thermostat en mode de jumelage.",
    es_mx: "Seleccione «Continuar» abajo para poner su termostato en modo de conexión.",
  },
  skipSelecting: {
    en_us: "If 'Leave Network' was not displayed in a previous step, skip this step.",
    fr_ca: "Si « Leave Network » ne s'est pas affiché à une étape précédente, passez cette étape.",
    es_mx: "Si «Leave Network» no apareció en un paso anterior, omita este paso.",
  },
  connectNext: {
    en_us: "Please select 'Continue' below to connect to your thermostat.",
    fr_ca: "Veuillez toucher « Continuer » ci-dessous pour vous connecter à votre thermostat.",
    es_mx: "Seleccione «Continuar» abajo para conectarse a su termostato.",
  },
  reconnecting: {
    en_us: "Connecting thermostat to new network...",
    fr_ca: "Connexion du thermostat au nouveau réseau...",
    es_mx: "Conectando el termostato a la nueva red...",
  },
  didNotReconnect: {
    en_us:
      "Your thermostat did not reconnect to Orvela. Please select 'Start Over' below to restart the WiFi configuration process.",
    fr_ca:
      "Votre thermostat ne s'est pas reconnecté à Orvela. Veuillez toucher « Recommencer » ci-dessous pour reprendre la configuration Wi-Fi du début.",
    es_mx:
      "Su termostato no se volvió a conectar a Orvela. Seleccione «Empezar de nuevo» abajo para reiniciar la configuración de Wi-Fi.",
  },
  hasReconnected: {
    en_us: "Congratulations! Your thermostat is now connected to #{SSID}#.",
    fr_ca: "Félicitations! Votre thermostat est maintenant connecté à #{SSID}#.",
    es_mx: "¡Felicidades! Su termostato ya está conectado a #{SSID}#.",
  },
  finish: {
    en_us: "Select 'Finish' below.",
    fr_ca: "Touchez « Terminer » ci-dessous.",
    es_mx: "Seleccione «Finalizar» abajo.",
  },
} satisfies Section;

/** The titles of the wizard's steps and groups of steps. A step without a title shows the title of its group. */
export const KV508WifiConfigurationWizardTitle = {
  "00_overview": {
    en_us: "Reconfigure Thermostat WiFi",
    fr_ca: "Reconfigurer le Wi-Fi du thermostat",
    es_mx: "Reconfigurar el Wi-Fi del termostato",
  },
  "01_disconnect_thermostat_from_current_network": {
    en_us: "Disconnect Thermostat from Network",
    fr_ca: "Déconnecter le thermostat du réseau",
    es_mx: "Desconectar el termostato de la red",
  },
  "02_putting_thermostat_in_join_mode": KV508Shared.titles.joinMode,
  "03_connect_device_to_thermostat": KV508Shared.titles.connection,
  "04_choose_wifi_network_for_thermostat": KV508Shared.titles.network,
  "05_thermostat_connects_to_orvela": KV508Shared.titles.connecting,
  "05_thermostat_connects_to_orvela/Step508SuccessfullyReconnectedWithNewWifiNetwork": {
    en_us: "WiFi Successfully Reconfigured",
    fr_ca: "Wi-Fi reconfiguré",
    es_mx: "Wi-Fi reconfigurado",
  },
  errors: KV508Shared.titles.error,
  "errors/ErrorClientUnableToConnectToThermostat": {
    en_us: "Unable to Configure Thermostat",
    fr_ca: "Impossible de configurer le thermostat",
    es_mx: "No se puede configurar el termostato",
  },
} satisfies Section;
