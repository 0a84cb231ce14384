import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const MainMenuWithoutColor = {
  dashboardLabel: { en_us: "Dashboard", fr_ca: "Tableau de bord", es_mx: "Panel principal" },
  alertsLabel: commonTexts.alerts,
  eventsLabel: commonTexts.events,
  usersLabel: commonTexts.users,
  buildingConfigurationLabel: commonTexts.buildingConfiguration,
  exitDemoLabel: { en_us: "Exit Demo", fr_ca: "Quitter la démo", es_mx: "Salir de la demostración" },
  appSettingsLabel: commonTexts.appSettings,
  supportAndFeedbackLabel: commonTexts.supportAndFeedback,
  note: { en_us: "Note", fr_ca: "Remarque", es_mx: "Nota" },
  selectBuldingToEnable: {
    en_us: "Please select a building to enable Group creation and Device enrollment.",
    fr_ca: "Veuillez choisir un bâtiment pour pouvoir créer des groupes et inscrire des appareils.",
    es_mx: "Seleccione un edificio para poder crear grupos y registrar dispositivos.",
  },
  createGroupButton: { en_us: "Create Group", fr_ca: "Créer un groupe", es_mx: "Crear grupo" },
  enrollNewDeviceButton: commonTexts.enrollNewDevice,
  manageUsersTitle: { en_us: "Manage Users", fr_ca: "Gérer les utilisateurs", es_mx: "Administrar usuarios" },
  usernamePasswordPrompt: {
    en_us:
      "Please re-enter your username and password to manage the users of your Vantor™ account. You will not have to do this again.",
    fr_ca:
      "Veuillez entrer de nouveau votre nom d'utilisateur et votre mot de passe pour gérer les utilisateurs de votre compte Vantor™. Vous n'aurez pas à le refaire.",
    es_mx:
      "Vuelva a ingresar su nombre de usuario y contraseña para administrar los usuarios de su cuenta Vantor™. No tendrá que hacerlo de nuevo.",
  },
} satisfies Section;
