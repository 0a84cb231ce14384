import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const LocalSettingsPage = {
  title: commonTexts.appSettings,
  RefreshDevicesItem: {
    refreshDevicesLabel: {
      en_us: "Refresh Devices",
      fr_ca: "Actualiser les appareils",
      es_mx: "Actualizar dispositivos",
    },
    networkUnavailable: {
      en_us: "Your network is unavailable. Check your data or Wi-Fi connection.",
      fr_ca: "Votre réseau n'est pas disponible. Vérifiez votre connexion de données ou Wi-Fi.",
      es_mx: "Su red no está disponible. Revise su conexión de datos o de Wi-Fi.",
    },
  },
  DeviceOrderingItem: {
    deviceOrderingLabel: {
      en_us: "Device Ordering",
      fr_ca: "Ordre des appareils",
      es_mx: "Orden de los dispositivos",
    },
    devicesFirst: { en_us: "Devices first", fr_ca: "Appareils d'abord", es_mx: "Dispositivos primero" },
    groupsFirst: { en_us: "Groups first", fr_ca: "Groupes d'abord", es_mx: "Grupos primero" },
    byName: { en_us: "By name", fr_ca: "Par nom", es_mx: "Por nombre" },
  },
  LanguageItem: {
    languageLabel: { en_us: "Language", fr_ca: "Langue", es_mx: "Idioma" },
    usePhoneLanguage: {
      en_us: "Use the language of this device",
      fr_ca: "Utiliser la langue de cet appareil",
      es_mx: "Usar el idioma de este dispositivo",
    },
  },
  UnlockMethodItem: {
    unlockMethodLabel: {
      en_us: "Unlock Method",
      fr_ca: "Mode de déverrouillage",
      es_mx: "Método de desbloqueo",
    },
    pin: { en_us: "PIN", fr_ca: "NIP", es_mx: "PIN" },
    none: commonTexts.none,
    resetPinLabel: commonTexts.resetPin,
  },
  SupportCodeItem: {
    supportCodeLabel: {
      en_us: "Support Code",
      fr_ca: "Code d'assistance",
      es_mx: "Código de soporte",
    },
    apply: commonTexts.apply,
    cancel: commonTexts.cancel,
    invalidCode: {
      en_us: "Invalid support code.",
      fr_ca: "Code d'assistance invalide.",
      es_mx: "Código de soporte no válido.",
    },
    switchedOn: {
      en_us: "#{NAME}# is now on.",
      fr_ca: "#{NAME}# : activé.",
      es_mx: "#{NAME}#: activado.",
    },
    switchedOff: {
      en_us: "#{NAME}# is now off.",
      fr_ca: "#{NAME}# : désactivé.",
      es_mx: "#{NAME}#: desactivado.",
    },
    names: {
      fastPolling: { en_us: "Fast polling", fr_ca: "Interrogation rapide", es_mx: "Sondeo rápido" },
      showPolling: {
        en_us: "Reporting of polls",
        fr_ca: "Signalement des interrogations",
        es_mx: "Aviso de sondeos",
      },
      eventStreaming: {
        en_us: "Event streaming",
        fr_ca: "Diffusion des événements",
        es_mx: "Transmisión de eventos",
      },
      debugStreaming: {
        en_us: "Reporting of event streaming",
        fr_ca: "Signalement de la diffusion des événements",
        es_mx: "Aviso de la transmisión de eventos",
      },
      drawUpdates: {
        en_us: "Marking of updates",
        fr_ca: "Marquage des mises à jour",
        es_mx: "Marcado de actualizaciones",
      },
      debugVideo: {
        en_us: "Reporting of video playback",
        fr_ca: "Signalement de la lecture vidéo",
        es_mx: "Aviso de la reproducción de video",
      },
      multiVideo: {
        en_us: "Control of camera groups",
        fr_ca: "Commande des groupes de caméras",
        es_mx: "Control de grupos de cámaras",
      },
      remoteDebugging: {
        en_us: "Remote debugging",
        fr_ca: "Débogage à distance",
        es_mx: "Depuración remota",
      },
    },
  },
  LogOutItem: {
    logOutLabel: { en_us: "Log Out", fr_ca: "Se déconnecter", es_mx: "Cerrar sesión" },
    logOutQuestion: {
      en_us: "Are you sure you want to log out?",
      fr_ca: "Voulez-vous vraiment vous déconnecter?",
      es_mx: "¿Seguro que desea cerrar sesión?",
    },
    newCodeNeeded: commonTexts.newCodeNeeded,
  },
} satisfies Section;
