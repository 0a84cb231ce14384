import type { Section } from "ov-components/Locales/Text";

export const ajax_hooks = {
  reauthenticationToast: {
    en_us: "This mobile device needs to be reauthenticated.",
    fr_ca: "Cet appareil mobile doit être authentifié à nouveau.",
    es_mx: "Es necesario volver a autenticar este dispositivo móvil.",
  },
} satisfies Section;
