import type { Section } from "ov-components/Locales/Text";

export const EnrollDevice = {
  getCodeDescriptionTemplate: {
    en_us:
      "To enroll this thermostat under #{BUILDINGNAME}# click Get Code to generate a 5-digit code for you to enter at the thermostat.",
    fr_ca:
      "Pour inscrire ce thermostat sous #{BUILDINGNAME}#, cliquez sur Obtenir le code pour générer un Code à 5 chiffres à saisir sur le thermostat.",
    es_mx:
      "Para inscribir este termostato en #{BUILDINGNAME}# haga clic en Obtener Código para generar un código de 5 dígitos para usted e ingresarlo en el termostato.",
  },
  getCodeButton: { en_us: "Get Code", fr_ca: "Obtenir un code", es_mx: "Obtener Código" },
  otherBuildingDescription: {
    en_us:
      "To enroll this thermostat under a different building click on Building Dashboard select desired building and then reselect enroll device under menu.",
    fr_ca:
      'Pour inscrire ce thermostat sous un autre bâtiment, cliquez sur "Tableau de Bord", sélectionnez le bâtiment souhaité, puis sélectionnez de nouveau Enregistrez un Périphérique dans le menu.',
    es_mx:
      "Para inscribir este termostato bajo un edificio diferente haga clic en Tableros de Edificio seleccione el edificio deseado y luego vuelva a seleccionar el dispositivo en el menú.",
  },
  buildingDashboardButton: {
    en_us: "Building Dashboard",
    fr_ca: "Construction d'un tableau de bord",
    es_mx: "Tablero de Edificio",
  },
} satisfies Section;
