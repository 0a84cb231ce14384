import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const NoDevicesPage = {
  introduction: {
    en_us: "With Orvela, you have the flexibility to monitor and control your home's smart devices.",
    fr_ca:
      "Avec Orvela, vous surveillez et commandez en toute souplesse les appareils intelligents de votre maison.",
    es_mx:
      "Con Orvela, usted supervisa y controla con toda flexibilidad los dispositivos inteligentes de su hogar.",
  },
  connectCallToAction: {
    en_us:
      "If you already have your devices, select the 'Connect New Device' button below to begin connecting your devices to Orvela.",
    fr_ca:
      "Si vous avez déjà vos appareils, touchez le bouton « Connecter un nouvel appareil » ci-dessous pour commencer à les connecter à Orvela.",
    es_mx:
      "Si ya tiene sus dispositivos, toque el botón «Conectar nuevo dispositivo» que aparece abajo para empezar a conectarlos a Orvela.",
  },
  connectNewDevice: commonTexts.connectNewDevice,
  productsCallToAction: {
    en_us: "For more information about devices that work with Orvela, go to our 'Compatible Products' page.",
    fr_ca:
      "Pour en savoir plus sur les appareils qui fonctionnent avec Orvela, consultez notre page « Produits compatibles ».",
    es_mx:
      "Para obtener más información sobre los dispositivos que funcionan con Orvela, visite nuestra página «Productos compatibles».",
  },
  compatibleProducts: {
    en_us: "Compatible Products",
    fr_ca: "Produits compatibles",
    es_mx: "Productos compatibles",
  },
} satisfies Section;
