import type { Section } from "ov-components/Locales/Text";

export const KV508Shared = {
  thenContinue: {
    en_us: "Then, select 'Continue' below.",
    fr_ca: "Touchez ensuite « Continuer » ci-dessous.",
    es_mx: "Luego seleccione «Continuar» abajo.",
  },
  pressMenuButton: {
    en_us:
      "If your thermostat is dimmed, tap the 'Menu' button on the home screen of your thermostat. Then, press the 'Menu' button again to open the menu.",
    fr_ca:
      "Si l'écran du thermostat est sombre, touchez le bouton « Menu » de son écran d'accueil. Appuyez ensuite de nouveau sur le bouton « Menu » pour ouvrir le menu.",
    es_mx:
      "Si la pantalla del termostato está atenuada, toque el botón «Menu» de su pantalla de inicio. Luego presione de nuevo el botón «Menu» para abrir el menú.",
  },
  selectWifi: {
    en_us:
      "Press the 'Next' button until you see 'WIFI' displayed at the top of the thermostat screen. Then press the 'Select' button.",
    fr_ca:
      "Appuyez sur le bouton « Next » jusqu'à ce que « WIFI » s'affiche en haut de l'écran du thermostat. Appuyez ensuite sur le bouton « Select ».",
    es_mx:
      "Presione el botón «Next» hasta que aparezca «WIFI» en la parte superior de la pantalla del termostato. Luego presione el botón «Select».",
  },
  selectNetwork: {
    en_us:
      "You should now see 'NETWORK' displayed at the top of the screen. Press the 'Select' button once more.",
    fr_ca:
      "« NETWORK » devrait maintenant s'afficher en haut de l'écran. Appuyez encore une fois sur le bouton « Select ».",
    es_mx:
      "Ahora debería aparecer «NETWORK» en la parte superior de la pantalla. Presione una vez más el botón «Select».",
  },
  startAdHocMode: {
    en_us:
      "'JOIN A NETWORK' should now be displayed at the top of your thermostat screen. Press the 'Yes' button.",
    fr_ca:
      "« JOIN A NETWORK » devrait maintenant s'afficher en haut de l'écran du thermostat. Appuyez sur le bouton « Yes ».",
    es_mx:
      "Ahora debería aparecer «JOIN A NETWORK» en la parte superior de la pantalla del termostato. Presione el botón «Yes».",
  },
  waitForAdHocModeTemplate: {
    en_us: "Wait until the message at the top of your thermostat screen changes from 'WAIT' to '#{SSID}#'.",
    fr_ca: "Attendez que le message en haut de l'écran du thermostat passe de « WAIT » à « #{SSID}# ».",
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
} satisfies Section;
