import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ChooseNetwork = {
  otherNetwork: { en_us: "Other...", fr_ca: "Autre...", es_mx: "Otra..." },
  hiddenNetwork: { en_us: "Hidden network", fr_ca: "Réseau masqué", es_mx: "Red oculta" },
  passwordPromptTemplate: {
    en_us: "Please enter the WiFi password for #{SSID}#",
    fr_ca: "Veuillez entrer le mot de passe Wi-Fi de #{SSID}#",
    es_mx: "Escriba la contraseña Wi-Fi de #{SSID}#",
  },
  password: commonTexts.password,
  connect: { en_us: "Connect", fr_ca: "Connecter", es_mx: "Conectar" },
  cancel: commonTexts.cancel,
} satisfies Section;

export const WriteInNetwork = {
  ssid: { en_us: "Network Name (SSID)", fr_ca: "Nom du réseau (SSID)", es_mx: "Nombre de la red (SSID)" },
  ssidRequired: { en_us: "SSID is required", fr_ca: "Le SSID est requis", es_mx: "El SSID es obligatorio" },
  security: { en_us: "Security Mode", fr_ca: "Mode de sécurité", es_mx: "Modo de seguridad" },
  none: commonTexts.none,
  password: commonTexts.password,
  passwordRequired: {
    en_us: "Password is required",
    fr_ca: "Le mot de passe est requis",
    es_mx: "La contraseña es obligatoria",
  },
  connect: ChooseNetwork.connect,
} satisfies Section;

/** Instructions for opening the phone's Wi-Fi settings and coming back. */
export const WifiSettings = {
  tapHomeOnIOS: {
    en_us: "Tap the Home button on your iOS device then select the 'Settings' icon.",
    fr_ca: "Appuyez sur le bouton principal de votre appareil iOS, puis touchez l'icône « Réglages ».",
    es_mx: "Presione el botón de inicio de su dispositivo iOS y seleccione el icono «Configuración».",
  },
  selectWifiOnIOS: {
    en_us: "Select 'Wi-Fi' from the settings menu.",
    fr_ca: "Touchez « Wi-Fi » dans le menu des réglages.",
    es_mx: "Seleccione «Wi-Fi» en el menú de configuración.",
  },
  tapWindowsButton: {
    en_us: "Press the Windows Button on your device to return to your Home Screen.",
    fr_ca: "Appuyez sur le bouton Windows de votre appareil pour revenir à l'écran d'accueil.",
    es_mx: "Presione el botón de Windows de su dispositivo para volver a la pantalla de inicio.",
  },
  selectAllApps: {
    en_us: "Select 'All apps'.",
    fr_ca: "Touchez « Toutes les applications ».",
    es_mx: "Seleccione «Todas las aplicaciones».",
  },
  launchSettingsOnWindows: {
    en_us: "Find and Launch your 'Settings' app.",
    fr_ca: "Trouvez et ouvrez l'application « Paramètres ».",
    es_mx: "Busque y abra la aplicación «Configuración».",
  },
  selectNetworkOnWindows: {
    en_us: "Select the 'Network & wireless' category.",
    fr_ca: "Touchez la catégorie « Réseau et sans fil ».",
    es_mx: "Seleccione la categoría «Red e inalámbrico».",
  },
  selectWifiOnWindows: {
    en_us: "Select 'Wi-Fi'.",
    fr_ca: "Touchez « Wi-Fi ».",
    es_mx: "Seleccione «Wi-Fi».",
  },
  returnWhenConnected: {
    en_us: "Once you are connected, select 'Continue' below.",
    fr_ca: "Une fois la connexion établie, touchez « Continuer » ci-dessous.",
    es_mx: "Cuando esté conectado, seleccione «Continuar» abajo.",
  },
} satisfies Section;
