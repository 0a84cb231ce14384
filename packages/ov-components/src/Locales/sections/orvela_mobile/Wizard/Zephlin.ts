import type { Section } from "ov-components/Locales/Text";
import { Enrollment } from "./Enrollment";
import { KV508Shared } from "./KV508Shared";
import { KV508WifiConfigurationWizard } from "./KV508WifiConfigurationWizard";

export const ZephlinShared = {
  milestones: {
    softAP: {
      en_us: "Start SoftAP mode on your Zephlin",
      fr_ca: "Démarrer le mode SoftAP de votre Zephlin",
      es_mx: "Iniciar el modo SoftAP en su Zephlin",
    },
    connection: {
      en_us: "Connect to your Zephlin",
      fr_ca: "Se connecter à votre Zephlin",
      es_mx: "Conectarse a su Zephlin",
    },
    network: {
      en_us: "Choose a WiFi network for your Zephlin",
      fr_ca: "Choisir un réseau Wi-Fi pour votre Zephlin",
      es_mx: "Elegir una red Wi-Fi para su Zephlin",
    },
  },
  unableToConnect: {
    en_us:
      "It is not possible to connect to your Zephlin using this device or browser. Please install and use the Orvela app on a compatible device.",
    fr_ca:
      "Il est impossible de se connecter à votre Zephlin avec cet appareil ou ce navigateur. Veuillez installer et utiliser l'application Orvela sur un appareil compatible.",
    es_mx:
      "No es posible conectarse a su Zephlin con este dispositivo o navegador. Instale y use la aplicación Orvela en un dispositivo compatible.",
  },
  pressButtons: {
    en_us: "Press and hold both buttons on the remote to put your Zephlin in SoftAP mode.",
    fr_ca: "Maintenez enfoncés les deux boutons de la télécommande pour mettre votre Zephlin en mode SoftAP.",
    es_mx: "Mantenga presionados ambos botones del control remoto para poner su Zephlin en modo SoftAP.",
  },
  thenContinue: KV508Shared.thenContinue,
  isInSoftAPMode: {
    en_us: "Congratulations! You have put your Zephlin into SoftAP mode.",
    fr_ca: "Félicitations! Votre Zephlin est en mode SoftAP.",
    es_mx: "¡Felicidades! Su Zephlin está en modo SoftAP.",
  },
  connectNext: {
    en_us: "Now let's connect to your Zephlin. Please select 'Continue' below.",
    fr_ca: "Connectons-nous maintenant à votre Zephlin. Veuillez toucher « Continuer » ci-dessous.",
    es_mx: "Ahora vamos a conectarnos a su Zephlin. Seleccione «Continuar» abajo.",
  },
  connectToAccessPoint: {
    en_us:
      "We are now going to connect the device you are currently using to a temporary WiFi network that has been created by your Zephlin. Return to this app once you have completed the following steps.",
    fr_ca:
      "Nous allons maintenant connecter l'appareil que vous utilisez à un réseau Wi-Fi temporaire créé par votre Zephlin. Revenez à cette application une fois les étapes suivantes terminées.",
    es_mx:
      "Ahora vamos a conectar el dispositivo que está usando a una red Wi-Fi temporal creada por su Zephlin. Vuelva a esta aplicación cuando haya completado los siguientes pasos.",
  },
  chooseOnIOS: {
    en_us:
      "Select the network whose name starts with '#{SSID}#' from the 'CHOOSE A NETWORK...' list of options.",
    fr_ca: "Touchez le réseau dont le nom commence par « #{SSID}# » dans la liste « CHOISIR UN RÉSEAU... ».",
    es_mx: "Seleccione la red cuyo nombre empieza con «#{SSID}#» en la lista «SELECCIONAR UNA RED...».",
  },
  enterPassword: {
    en_us: "When prompted for a password, enter #{PASSWORD}#.",
    fr_ca: "Lorsqu'un mot de passe est demandé, entrez #{PASSWORD}#.",
    es_mx: "Cuando se le pida una contraseña, escriba #{PASSWORD}#.",
  },
  tapHomeOnAndroid: {
    en_us: "Press your Android device's Home button to return to your Launcher.",
    fr_ca: "Appuyez sur le bouton d'accueil de votre appareil Android pour revenir à l'écran d'accueil.",
    es_mx: "Presione el botón de inicio de su dispositivo Android para volver a la pantalla de inicio.",
  },
  openSettingsOnAndroid: {
    en_us: "Open the 'Settings' app.",
    fr_ca: "Ouvrez l'application « Paramètres ».",
    es_mx: "Abra la aplicación «Ajustes».",
  },
  selectWifiOnAndroid: {
    en_us: "Find and select the 'Wi-Fi' category.",
    fr_ca: "Trouvez et touchez la catégorie « Wi-Fi ».",
    es_mx: "Busque y seleccione la categoría «Wi-Fi».",
  },
  chooseOnAndroid: {
    en_us: "Select the network whose name starts with '#{SSID}#'.",
    fr_ca: "Touchez le réseau dont le nom commence par « #{SSID}# ».",
    es_mx: "Seleccione la red cuyo nombre empieza con «#{SSID}#».",
  },
  chooseOnWindows: {
    en_us:
      "Wait for the device to search for networks, then find and select the network whose name starts with '#{SSID}#'.",
    fr_ca:
      "Attendez que l'appareil recherche les réseaux, puis trouvez et touchez le réseau dont le nom commence par « #{SSID}# ».",
    es_mx:
      "Espere a que el dispositivo busque las redes; luego busque y seleccione la red cuyo nombre empieza con «#{SSID}#».",
  },
  enterPasswordOnWindows: {
    en_us: "When prompted for a password, enter #{PASSWORD}#, then select 'Done'.",
    fr_ca: "Lorsqu'un mot de passe est demandé, entrez #{PASSWORD}#, puis touchez « Terminé ».",
    es_mx: "Cuando se le pida una contraseña, escriba #{PASSWORD}# y seleccione «Listo».",
  },
  chooseAnywhere: {
    en_us:
      "Connect your device to the WiFi network whose name starts with '#{SSID}#' using the password #{PASSWORD}#.",
    fr_ca:
      "Connectez votre appareil au réseau Wi-Fi dont le nom commence par « #{SSID}# » avec le mot de passe #{PASSWORD}#.",
    es_mx:
      "Conecte su dispositivo a la red Wi-Fi cuyo nombre empieza con «#{SSID}#» con la contraseña #{PASSWORD}#.",
  },
  finding: {
    en_us: "Finding your Zephlin...",
    fr_ca: "Recherche de votre Zephlin...",
    es_mx: "Buscando su Zephlin...",
  },
  couldNotConnect: {
    en_us: "We were not able to connect to your Zephlin.",
    fr_ca: "Nous n'avons pas pu nous connecter à votre Zephlin.",
    es_mx: "No pudimos conectarnos a su Zephlin.",
  },
  tryConnectingAgain: {
    en_us:
      "Please ensure your Zephlin is in SoftAP Mode, then press the back button (#{BACK}#) in the top-left to go back and try connecting again.",
    fr_ca:
      "Assurez-vous que votre Zephlin est en mode SoftAP, puis touchez le bouton de retour (#{BACK}#) en haut à gauche pour revenir et réessayer.",
    es_mx:
      "Asegúrese de que su Zephlin esté en modo SoftAP; luego presione el botón de retroceso (#{BACK}#) en la parte superior izquierda para volver e intentar conectarse de nuevo.",
  },
  isConnected: {
    en_us: "Congratulations! Your mobile device is now connected to your Zephlin.",
    fr_ca: "Félicitations! Votre appareil mobile est maintenant connecté à votre Zephlin.",
    es_mx: "¡Felicidades! Su dispositivo móvil ya está conectado a su Zephlin.",
  },
  networkNext: {
    en_us: "Please select 'Continue' below to set up your Zephlin's WiFi connection.",
    fr_ca: "Veuillez toucher « Continuer » ci-dessous pour configurer la connexion Wi-Fi de votre Zephlin.",
    es_mx: "Seleccione «Continuar» abajo para configurar la conexión Wi-Fi de su Zephlin.",
  },
  scanning: {
    en_us: "Scanning for WiFi networks...",
    fr_ca: "Recherche de réseaux Wi-Fi...",
    es_mx: "Buscando redes Wi-Fi...",
  },
  failedToScan: {
    en_us: "An error occurred while your Zephlin was scanning for WiFi networks.",
    fr_ca: "Une erreur s'est produite pendant que votre Zephlin recherchait des réseaux Wi-Fi.",
    es_mx: "Ocurrió un error mientras su Zephlin buscaba redes Wi-Fi.",
  },
  tryScanningAgain: {
    en_us: "Please select the back button (#{BACK}#) in the top-left to go back and try scanning again.",
    fr_ca:
      "Veuillez toucher le bouton de retour (#{BACK}#) en haut à gauche pour revenir et relancer la recherche.",
    es_mx:
      "Seleccione el botón de retroceso (#{BACK}#) en la parte superior izquierda para volver y buscar de nuevo.",
  },
  chooseNetwork: {
    en_us: "Please choose a WiFi network for your Zephlin to connect to:",
    fr_ca: "Veuillez choisir le réseau Wi-Fi auquel votre Zephlin doit se connecter :",
    es_mx: "Elija la red Wi-Fi a la que debe conectarse su Zephlin:",
  },
  writeInNetwork: {
    en_us:
      "Please enter your WiFi network information. Please note that your Zephlin can only connect to 2.4GHz networks (not 5GHz networks).",
    fr_ca:
      "Veuillez entrer les renseignements de votre réseau Wi-Fi. Notez que votre Zephlin ne peut se connecter qu'aux réseaux de 2,4 GHz (et non de 5 GHz).",
    es_mx:
      "Escriba la información de su red Wi-Fi. Tenga en cuenta que su Zephlin solo puede conectarse a redes de 2.4 GHz (no de 5 GHz).",
  },
} satisfies Section;

const sharedTitles = {
  "01_putting_zephlin_in_softap_mode": {
    en_us: "Put Your Zephlin in SoftAP Mode",
    fr_ca: "Mode SoftAP",
    es_mx: "Modo SoftAP",
  },
  "02_connect_device_to_zephlin": {
    en_us: "Connect to Your Zephlin",
    fr_ca: "Connexion à votre Zephlin",
    es_mx: "Conéctese a su Zephlin",
  },
  "03_choose_wifi_network_for_zephlin": {
    en_us: "Choose a WiFi Network For Your Zephlin",
    fr_ca: "Choisir un réseau Wi-Fi",
    es_mx: "Elija una red Wi-Fi",
  },
  "04_zephlin_connects_to_orvela": KV508Shared.titles.connecting,
  errors: KV508Shared.titles.error,
  "errors/ErrorClientUnableToConnectToZephlin": {
    en_us: "Unable to Enroll Zephlin",
    fr_ca: "Impossible d'inscrire le Zephlin",
    es_mx: "No se puede registrar el Zephlin",
  },
} satisfies Section;

export const ZephlinWifiConfigurationWizard = {
  overview: {
    en_us: "To reconfigure your Zephlin's WiFi network, you will:",
    fr_ca: "Pour reconfigurer le réseau Wi-Fi de votre Zephlin, vous devrez :",
    es_mx: "Para reconfigurar la red Wi-Fi de su Zephlin, usted deberá:",
  },
  start: Enrollment.start,
  reconnecting: {
    en_us: "Connecting Zephlin to new network...",
    fr_ca: "Connexion du Zephlin au nouveau réseau...",
    es_mx: "Conectando el Zephlin a la nueva red...",
  },
  didNotReconnect: {
    en_us:
      "Your Zephlin did not reconnect to Orvela. Please select 'Start Over' below to restart the WiFi configuration process.",
    fr_ca:
      "Votre Zephlin ne s'est pas reconnecté à Orvela. Veuillez toucher « Recommencer » ci-dessous pour reprendre la configuration Wi-Fi du début.",
    es_mx:
      "Su Zephlin no se volvió a conectar a Orvela. Seleccione «Empezar de nuevo» abajo para reiniciar la configuración de Wi-Fi.",
  },
  hasReconnected: {
    en_us: "Congratulations! Your Zephlin is now connected to #{SSID}#.",
    fr_ca: "Félicitations! Votre Zephlin est maintenant connecté à #{SSID}#.",
    es_mx: "¡Felicidades! Su Zephlin ya está conectado a #{SSID}#.",
  },
  finish: KV508WifiConfigurationWizard.finish,
} satisfies Section;

/** The titles of the wizard's steps and groups of steps. A step without a title shows the title of its group. */
export const ZephlinWifiConfigurationWizardTitle = {
  ...sharedTitles,
  "00_overview": {
    en_us: "Reconfigure Zephlin WiFi",
    fr_ca: "Reconfigurer le Wi-Fi du Zephlin",
    es_mx: "Reconfigurar el Wi-Fi del Zephlin",
  },
  "04_zephlin_connects_to_orvela/StepZephlinSuccessfullyReconnectedWithNewWifiNetwork": {
    en_us: "WiFi Configuration Succeeded",
    fr_ca: "Configuration Wi-Fi réussie",
    es_mx: "Configuración de Wi-Fi completada",
  },
} satisfies Section;

export const ZephlinEnrollmentWizard = {
  overview: {
    en_us: "To enroll your Zephlin with Orvela, you will:",
    fr_ca: "Pour inscrire votre Zephlin auprès d'Orvela, vous devrez :",
    es_mx: "Para registrar su Zephlin en Orvela, usted deberá:",
  },
  noDetails: {
    en_us: "Orvela is not able to enroll your Zephlin at this time. Please try again later.",
    fr_ca: "Orvela ne peut pas inscrire votre Zephlin pour le moment. Veuillez réessayer plus tard.",
    es_mx: "Orvela no puede registrar su Zephlin en este momento. Intente de nuevo más tarde.",
  },
  enrolling: {
    en_us: "Connecting Zephlin to WiFi and Orvela...",
    fr_ca: "Connexion du Zephlin au Wi-Fi et à Orvela...",
    es_mx: "Conectando el Zephlin al Wi-Fi y a Orvela...",
  },
  isEnrolled: {
    en_us: "Congratulations! Your Zephlin is now enrolled in Orvela.",
    fr_ca: "Félicitations! Votre Zephlin est maintenant inscrit auprès d'Orvela.",
    es_mx: "¡Felicidades! Su Zephlin ya está registrado en Orvela.",
  },
} satisfies Section;

/** The titles of the wizard's steps and groups of steps. A step without a title shows the title of its group. */
export const ZephlinEnrollmentWizardTitle = {
  ...sharedTitles,
  "00_prepare_enrollment": {
    en_us: "Enroll Zephlin",
    fr_ca: "Inscrire un Zephlin",
    es_mx: "Registrar Zephlin",
  },
  "04_zephlin_connects_to_orvela/StepZephlinSuccessfullyConnected": Enrollment.succeeded,
} satisfies Section;
