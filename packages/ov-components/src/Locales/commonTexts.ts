import type { Section } from "ov-components/Locales/Text";

/** Texts that several components use. Their own texts refer to these, for example with `title: commonTexts.alerts`. */
export const commonTexts = {
  activate: { en_us: "Activate", fr_ca: "Activer", es_mx: "Activar" },
  advanced: { en_us: "Advanced", fr_ca: "Avancé", es_mx: "Avanzado" },
  alerts: { en_us: "Alerts", fr_ca: "Alertes", es_mx: "Alertas" },
  appSettings: {
    en_us: "App Settings",
    fr_ca: "Paramètres de l'application",
    es_mx: "Configuración de la aplicación",
  },
  activatingTemplate: {
    en_us: "Activating '#{NAME}#'",
    fr_ca: "Activation de « #{NAME}# »",
    es_mx: "Activando «#{NAME}#»",
  },
  activationCode: { en_us: "Activation Code", fr_ca: "Code d'activation", es_mx: "Código de activación" },
  apply: { en_us: "Apply", fr_ca: "Appliquer", es_mx: "Aplicar" },
  back: { en_us: "Back", fr_ca: "Retour", es_mx: "Atrás" },
  buildingConfiguration: {
    en_us: "Building Configuration",
    fr_ca: "Configuration du tableau de bord",
    es_mx: "Configuración de Edificio",
  },
  applyToAdditionalStatsTemplate: {
    en_us: "Apply #{LABEL}# to additional thermostats?",
    fr_ca: "Appliquer « #{LABEL}# » à d'autres thermostats?",
    es_mx: "¿Aplicar «#{LABEL}#» a otros termostatos?",
  },
  cancel: { en_us: "Cancel", fr_ca: "Annuler", es_mx: "Cancelar" },
  clear: { en_us: "Clear", fr_ca: "Effacer", es_mx: "Borrar" },
  connectNewDevice: {
    en_us: "Connect New Device",
    fr_ca: "Connecter un nouvel appareil",
    es_mx: "Conectar nuevo dispositivo",
  },
  continue: { en_us: "Continue", fr_ca: "Continuer", es_mx: "Continuar" },
  close: { en_us: "Close", fr_ca: "Fermer", es_mx: "Cerrar" },
  delete: { en_us: "Delete", fr_ca: "Supprimer", es_mx: "Eliminar" },
  edit: { en_us: "Edit", fr_ca: "Modifier", es_mx: "Editar" },
  deleteConfirmation: {
    en_us: "Are you sure you want to delete this?",
    fr_ca: "Voulez-vous vraiment supprimer cet élément?",
    es_mx: "¿Seguro que desea eliminar esto?",
  },
  enrollNewDevice: {
    en_us: "Enroll New Device",
    fr_ca: "Inscrire un nouvel appareil",
    es_mx: "Registrar nuevo dispositivo",
  },
  errorOccurred: {
    en_us: "An error occurred.",
    fr_ca: "Une erreur s'est produite.",
    es_mx: "Ocurrió un error.",
  },
  events: { en_us: "Events", fr_ca: "Événements", es_mx: "Eventos" },
  finish: { en_us: "Finish", fr_ca: "Terminer", es_mx: "Finalizar" },
  internetRequired: {
    en_us:
      "We are unable to communicate with the Vantor servers. Internet access is required for this app to work properly. Please check your data or Wi-Fi settings and try again.",
    fr_ca:
      "Nous ne parvenons pas à communiquer avec les serveurs Vantor. Cette application a besoin d'un accès à Internet pour fonctionner correctement. Veuillez vérifier vos paramètres de données cellulaires ou de Wi-Fi, puis réessayer.",
    es_mx:
      "No podemos comunicarnos con los servidores de Vantor. Esta aplicación necesita acceso a internet para funcionar correctamente. Revise la configuración de datos móviles o de Wi-Fi e intente de nuevo.",
  },
  loadingDevices: {
    en_us: "Loading devices...",
    fr_ca: "Chargement des appareils...",
    es_mx: "Cargando dispositivos...",
  },
  logIn: { en_us: "Log In", fr_ca: "Se connecter", es_mx: "Iniciar sesión" },
  lostChange: {
    en_us: "No answer: it isn't known whether your change got through.",
    fr_ca: "Pas de réponse : on ne sait pas si votre changement a été transmis.",
    es_mx: "Sin respuesta: no se sabe si su cambio se transmitió.",
  },
  low: { en_us: "Low", fr_ca: "Faible", es_mx: "Baja" },
  name: { en_us: "Name", fr_ca: "Nom", es_mx: "Nombre" },
  networkError: {
    en_us: "A network error has occurred.",
    fr_ca: "Une erreur de réseau s'est produite.",
    es_mx: "Ocurrió un error de red.",
  },
  newCodeNeeded: {
    en_us: "To sign in again on this device, you will need a new activation code.",
    fr_ca: "Pour vous reconnecter sur cet appareil, vous aurez besoin d'un nouveau code d'activation.",
    es_mx: "Para volver a iniciar sesión en este dispositivo, necesitará un nuevo código de activación.",
  },
  no: { en_us: "No", fr_ca: "Non", es_mx: "No" },
  none: { en_us: "None", fr_ca: "Aucun", es_mx: "Ninguno" },
  occupied: { en_us: "Occupied", fr_ca: "Occupé", es_mx: "Ocupado" },
  ok: { en_us: "OK", fr_ca: "OK", es_mx: "OK" },
  openSourceLicenses: {
    en_us: "Open Source Licenses",
    fr_ca: "Licences de logiciels libres",
    es_mx: "Licencias de código abierto",
  },
  passcodeRestrictions: {
    en_us: "Restrictions: Passcode",
    fr_ca: "Restrictions : code d'accès",
    es_mx: "Restricciones: código de acceso",
  },
  password: { en_us: "Password", fr_ca: "Mot de passe", es_mx: "Contraseña" },
  requestTimedOut: {
    en_us: "Request timed out.",
    fr_ca: "La demande a expiré.",
    es_mx: "Tiempo de solicitud agotado.",
  },
  resetPassword: {
    en_us: "Reset Password",
    fr_ca: "Réinitialiser le mot de passe",
    es_mx: "Restablecer contraseña",
  },
  resetPin: { en_us: "Reset PIN", fr_ca: "Réinitialiser le NIP", es_mx: "Restablecer PIN" },
  retry: { en_us: "Retry", fr_ca: "Réessayer", es_mx: "Reintentar" },
  save: { en_us: "Save", fr_ca: "Enregistrer", es_mx: "Guardar" },
  submit: { en_us: "Submit", fr_ca: "Envoyer", es_mx: "Enviar" },
  supportAndFeedback: {
    en_us: "Support & Feedback",
    fr_ca: "Assistance et commentaires",
    es_mx: "Soporte y comentarios",
  },
  settings: { en_us: "Settings", fr_ca: "Paramètres", es_mx: "Configuración" },
  stop: { en_us: "Stop", fr_ca: "Arrêter", es_mx: "Detener" },
  temporaryCode: { en_us: "Temporary Code", fr_ca: "Code temporaire", es_mx: "Código temporal" },
  unknown: { en_us: "Unknown", fr_ca: "Inconnu", es_mx: "Desconocido" },
  unoccupied: { en_us: "Unoccupied", fr_ca: "Inoccupé", es_mx: "Desocupado" },
  username: { en_us: "Username", fr_ca: "Nom d'utilisateur", es_mx: "Nombre de usuario" },
  users: { en_us: "Users", fr_ca: "Utilisateurs", es_mx: "Usuarios" },
  yes: { en_us: "Yes", fr_ca: "Oui", es_mx: "Sí" },
} satisfies Section;
