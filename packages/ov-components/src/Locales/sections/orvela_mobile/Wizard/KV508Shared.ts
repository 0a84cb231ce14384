import type { Section } from "ov-components/Locales/Text";

export const KV508Shared = {
  titles: {
    joinMode: {
      en_us: "Put Your Thermostat in Join Mode",
      fr_ca: "Mode de jumelage",
      es_mx: "Modo de conexión",
    },
    connection: {
      en_us: "Connect to Your Thermostat",
      fr_ca: "Connexion au thermostat",
      es_mx: "Conéctese a su termostato",
    },
    network: {
      en_us: "Choose a WiFi Network For Your Thermostat",
      fr_ca: "Choisir un réseau Wi-Fi",
      es_mx: "Elija una red Wi-Fi",
    },
    connecting: {
      en_us: "Connecting...",
      fr_ca: "Connexion...",
      es_mx: "Conectando...",
    },
    error: { en_us: "Error", fr_ca: "Erreur", es_mx: "Error" },
  },
  milestones: {
    joinMode: {
      en_us: "Put your thermostat in Join Mode",
      fr_ca: "Mettre le thermostat en mode de jumelage",
      es_mx: "Poner el termostato en modo de conexión",
    },
    connection: {
      en_us: "Connect to your thermostat",
      fr_ca: "Se connecter au thermostat",
      es_mx: "Conectarse al termostato",
    },
    network: {
      en_us: "Choose a WiFi network for your thermostat",
      fr_ca: "Choisir un réseau Wi-Fi pour le thermostat",
      es_mx: "Elegir una red Wi-Fi para el termostato",
    },
  },
  isInJoinMode: {
    en_us: "Congratulations! You have put your thermostat in join mode.",
    fr_ca: "Félicitations! Votre thermostat est en mode de jumelage.",
    es_mx: "¡Felicidades! Su termostato está en modo de conexión.",
  },
  thenContinue: {
    en_us: "Then, select 'Continue' below.",
    fr_ca: "Touchez ensuite « Continuer » ci-dessous.",
    es_mx: "Luego seleccione «Continuar» abajo.",
  },
  pressMenuButton: {
    en_us:
      "If your thermostat is dimmed, tap the 'Menu' button on the home screen of your thermostat. Then, press the 'Menu' button again to open the menu.",
    fr_ca:
      "Si l'écran du thermostat est sombre, touchez le bouton « Menu » de son écran d'accueil. Appuyez ensuite de nouveau sur le bouton « Menu » pour ouvrir le menu.",
    es_mx:
      "Si la pantalla del termostato está atenuada, toque el botón «Menu» de su pantalla de inicio. Luego presione de nuevo el botón «Menu» para abrir el menú.",
  },
  selectWifi: {
    en_us:
      "Press the 'Next' button until you see 'WIFI' displayed at the top of the thermostat screen. Then press the 'Select' button.",
    fr_ca:
      "Appuyez sur le bouton « Next » jusqu'à ce que « WIFI » s'affiche en haut de l'écran du thermostat. Appuyez ensuite sur le bouton « Select ».",
    es_mx:
      "Presione el botón «Next» hasta que aparezca «WIFI» en la parte superior de la pantalla del termostato. Luego presione el botón «Select».",
  },
  selectNetwork: {
    en_us:
      "You should now see 'NETWORK' displayed at the top of the screen. Press the 'Select' button once more.",
    fr_ca:
      "« NETWORK » devrait maintenant s'afficher en haut de l'écran. Appuyez encore une fois sur le bouton « Select ».",
    es_mx:
      "Ahora debería aparecer «NETWORK» en la parte superior de la pantalla. Presione una vez más el botón «Select».",
  },
  startAdHocMode: {
    en_us:
      "'JOIN A NETWORK' should now be displayed at the top of your thermostat screen. Press the 'Yes' button.",
    fr_ca:
      "« JOIN A NETWORK » devrait maintenant s'afficher en haut de l'écran du thermostat. Appuyez sur le bouton « Yes ».",
    es_mx:
      "Ahora debería aparecer «JOIN A NETWORK» en la parte superior de la pantalla del termostato. Presione el botón «Yes».",
  },
  waitForAdHocModeTemplate: {
    en_us: "Wait until the message at the top of your thermostat screen changes from 'WAIT' to '#{SSID}#'.",
    fr_ca: "Attendez que le message en haut de l'écran du thermostat passe de « WAIT » à « #{SSID}# ».",
    es_mx:
      "Espere hasta que el mensaje de la parte superior de la pantalla del termostato cambie de «WAIT» a «#{SSID}#».",
  },
  unableToConnect: {
    en_us:
      "It is not possible to connect to your thermostat using this device or browser. Please install and use the Orvela app on a compatible device.",
    fr_ca:
      "Il est impossible de se connecter à votre thermostat avec cet appareil ou ce navigateur. Veuillez installer et utiliser l'application Orvela sur un appareil compatible.",
    es_mx:
      "No es posible conectarse a su termostato con este dispositivo o navegador. Instale y use la aplicación Orvela en un dispositivo compatible.",
  },
  connectToAccessPoint: {
    en_us:
      "We are now going to connect the device you are currently using to a temporary WiFi network that has been created by your thermostat. Return to this app once you have completed the following steps.",
    fr_ca:
      "Nous allons maintenant connecter l'appareil que vous utilisez à un réseau Wi-Fi temporaire créé par votre thermostat. Revenez à cette application une fois les étapes suivantes terminées.",
    es_mx:
      "Ahora vamos a conectar el dispositivo que está usando a una red Wi-Fi temporal creada por su termostato. Vuelva a esta aplicación cuando haya completado los siguientes pasos.",
  },
  chooseOnIOS: {
    en_us: "Select '#{SSID}#' from the 'CHOOSE A NETWORK...' list of options.",
    fr_ca: "Touchez « #{SSID}# » dans la liste « CHOISIR UN RÉSEAU... ».",
    es_mx: "Seleccione «#{SSID}#» en la lista «SELECCIONAR UNA RED...».",
  },
  openSettingsOnAndroid: {
    en_us: "Tap #{HERE}# to open Wi-Fi settings.",
    fr_ca: "Touchez #{HERE}# pour ouvrir les paramètres Wi-Fi.",
    es_mx: "Toque #{HERE}# para abrir la configuración de Wi-Fi.",
  },
  here: { en_us: "here", fr_ca: "ici", es_mx: "aquí" },
  chooseOnAndroid: {
    en_us: "Select the network named '#{SSID}#'.",
    fr_ca: "Touchez le réseau nommé « #{SSID}# ».",
    es_mx: "Seleccione la red llamada «#{SSID}#».",
  },
  returnOnAndroid: {
    en_us: "Press the 'Back' button on your Android device to return to this page.",
    fr_ca: "Appuyez sur le bouton « Retour » de votre appareil Android pour revenir à cette page.",
    es_mx: "Presione el botón «Atrás» de su dispositivo Android para volver a esta página.",
  },
  chooseOnWindows: {
    en_us: "Wait for the device to search for networks, then find and select '#{SSID}#'.",
    fr_ca: "Attendez que l'appareil recherche les réseaux, puis trouvez et touchez « #{SSID}# ».",
    es_mx: "Espere a que el dispositivo busque las redes; luego busque y seleccione «#{SSID}#».",
  },
  chooseAnywhere: {
    en_us: "Connect your device to the WiFi network '#{SSID}#'.",
    fr_ca: "Connectez votre appareil au réseau Wi-Fi « #{SSID}# ».",
    es_mx: "Conecte su dispositivo a la red Wi-Fi «#{SSID}#».",
  },
  keyIsDisplayed: {
    en_us: "Your thermostat will now display a connection key on its screen.",
    fr_ca: "Votre thermostat affichera maintenant une clé de connexion sur son écran.",
    es_mx: "Su termostato mostrará ahora una clave de conexión en la pantalla.",
  },
  keyIsNeeded: {
    en_us: "You will need to enter this connection key into your device.",
    fr_ca: "Vous devrez entrer cette clé de connexion dans votre appareil.",
    es_mx: "Deberá escribir esta clave de conexión en su dispositivo.",
  },
  enterKeyNext: {
    en_us: "Select 'Continue' below to enter the key.",
    fr_ca: "Touchez « Continuer » ci-dessous pour entrer la clé.",
    es_mx: "Seleccione «Continuar» abajo para escribir la clave.",
  },
  enterKey: {
    en_us: "Enter Connection Key",
    fr_ca: "Entrer la clé de connexion",
    es_mx: "Escriba la clave de conexión",
  },
  verifyingKey: {
    en_us: "Verifying connection key...",
    fr_ca: "Vérification de la clé de connexion...",
    es_mx: "Verificando la clave de conexión...",
  },
  invalidKey: {
    en_us: "The connection key you provided did not match the key on the thermostat.",
    fr_ca: "La clé de connexion fournie ne correspond pas à celle du thermostat.",
    es_mx: "La clave de conexión que escribió no coincide con la del termostato.",
  },
  enterKeyAgain: {
    en_us: "Please press the back button (#{BACK}#) in the top-left to go back and enter the key again.",
    fr_ca:
      "Veuillez toucher le bouton de retour (#{BACK}#) en haut à gauche pour revenir et entrer la clé de nouveau.",
    es_mx:
      "Presione el botón de retroceso (#{BACK}#) en la parte superior izquierda para volver y escribir la clave de nuevo.",
  },
  couldNotConnect: {
    en_us: "We were not able to connect to your thermostat.",
    fr_ca: "Nous n'avons pas pu nous connecter à votre thermostat.",
    es_mx: "No pudimos conectarnos a su termostato.",
  },
  tryConnectingAgain: {
    en_us:
      "Please ensure your thermostat is in Join Mode, then press the back button (#{BACK}#) in the top-left to go back and try connecting again.",
    fr_ca:
      "Assurez-vous que votre thermostat est en mode de jumelage, puis touchez le bouton de retour (#{BACK}#) en haut à gauche pour revenir et réessayer.",
    es_mx:
      "Asegúrese de que su termostato esté en modo de conexión; luego presione el botón de retroceso (#{BACK}#) en la parte superior izquierda para volver e intentar conectarse de nuevo.",
  },
  scanning: {
    en_us: "Connecting to thermostat...",
    fr_ca: "Connexion au thermostat...",
    es_mx: "Conectando al termostato...",
  },
  isConnected: {
    en_us: "Congratulations! Your mobile device is now connected to your thermostat.",
    fr_ca: "Félicitations! Votre appareil mobile est maintenant connecté à votre thermostat.",
    es_mx: "¡Felicidades! Su dispositivo móvil ya está conectado a su termostato.",
  },
  networkNext: {
    en_us: "Please select 'Continue' below to set up your thermostat's WiFi connection.",
    fr_ca:
      "Veuillez toucher « Continuer » ci-dessous pour configurer la connexion Wi-Fi de votre thermostat.",
    es_mx: "Seleccione «Continuar» abajo para configurar la conexión Wi-Fi de su termostato.",
  },
  chooseNetwork: {
    en_us: "Please choose a WiFi network for your thermostat to connect to:",
    fr_ca: "Veuillez choisir le réseau Wi-Fi auquel votre thermostat doit se connecter :",
    es_mx: "Elija la red Wi-Fi a la que debe conectarse su termostato:",
  },
  writeInNetwork: {
    en_us:
      "Please enter your WiFi network information. Please note that your thermostat can only connect to 2.4GHz networks (not 5GHz networks).",
    fr_ca:
      "Veuillez entrer les renseignements de votre réseau Wi-Fi. Notez que votre thermostat ne peut se connecter qu'aux réseaux de 2,4 GHz (et non de 5 GHz).",
    es_mx:
      "Escriba la información de su red Wi-Fi. Tenga en cuenta que su termostato solo puede conectarse a redes de 2.4 GHz (no de 5 GHz).",
  },
} satisfies Section;
