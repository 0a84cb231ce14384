import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const NoDevicesPageCommercial = {
  noStatsEnrolledYetTemplate: {
    en_us: "#{TITLE}# has no thermostats enrolled yet.",
    fr_ca: "Aucun thermostat n'est encore inscrit : #{TITLE}#.",
    es_mx: "Aún no hay termostatos registrados en #{TITLE}#.",
  },
  tapEnrollCallToActionTemplate: {
    en_us: "If you are ready to add a thermostat to #{TITLE}#, tap Enroll New Device button below.",
    fr_ca:
      "Pour ajouter un thermostat (#{TITLE}#), touchez le bouton Inscrire un nouvel appareil ci-dessous.",
    es_mx:
      "Si ya puede agregar un termostato a #{TITLE}#, toque el botón Registrar nuevo dispositivo que aparece abajo.",
  },
  enrollNewDevicebutton: commonTexts.enrollNewDevice,
} satisfies Section;
