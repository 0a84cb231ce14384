import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const PhoneDetails = {
  newActivationCode: {
    en_us: "New Activation Code",
    fr_ca: "Nouveau code d'activation",
    es_mx: "Nuevo código de activación",
  },
  getActivationCode: {
    en_us: "Get Activation Code",
    fr_ca: "Obtenir un code d'activation",
    es_mx: "Obtener código de activación",
  },
  activationCode: commonTexts.activationCode,
  deviceDetailsLabel: {
    en_us: "Device Details",
    fr_ca: "Détails de l'appareil",
    es_mx: "Detalles del dispositivo",
  },
  nameLabel: commonTexts.name,
  platformLabel: { en_us: "Platform", fr_ca: "Plateforme", es_mx: "Plataforma" },
  manufacturerLabel: { en_us: "Manufacturer", fr_ca: "Fabricant", es_mx: "Fabricante" },
  osVersionLabel: {
    en_us: "OS Version",
    fr_ca: "Version du système d'exploitation",
    es_mx: "Versión del sistema operativo",
  },
  vantorAppVersionLabel: {
    en_us: "Vantor Mobile App Version",
    fr_ca: "Version de l'application mobile Vantor",
    es_mx: "Versión de la aplicación móvil de Vantor",
  },
  authTypeLabel: {
    en_us: "Authentication Type",
    fr_ca: "Type d'authentification",
    es_mx: "Tipo de autenticación",
  },
  activationCodeType: commonTexts.activationCode,
  usernamePasswordType: {
    en_us: "Username & Password",
    fr_ca: "Nom d'utilisateur et mot de passe",
    es_mx: "Nombre de usuario y contraseña",
  },
  deleteUserConfirmation: {
    en_us: "Are you sure you want to delete this User?",
    fr_ca: "Voulez-vous vraiment supprimer cet utilisateur?",
    es_mx: "¿Seguro que desea eliminar este usuario?",
  },
  delete: commonTexts.delete,
} satisfies Section;
