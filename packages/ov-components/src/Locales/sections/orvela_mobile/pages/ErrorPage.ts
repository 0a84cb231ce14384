import type { Section } from "ov-components/Locales/Text";

export const ErrorPage = {
  somethingWentWrong: {
    en_us: "Something went wrong while showing this page.",
    fr_ca: "Un problème est survenu lors de l'affichage de cette page.",
    es_mx: "Ocurrió un problema al mostrar esta página.",
  },
  teamNotified: {
    en_us: "Our team of developers has been notified about the issue and is working on a fix.",
    fr_ca: "Notre équipe de développement a été avisée du problème et travaille à le corriger.",
    es_mx: "Nuestro equipo de desarrollo ya recibió el aviso del problema y está trabajando en una solución.",
  },
  restartTheApp: {
    en_us: "Restart the App",
    fr_ca: "Redémarrer l'application",
    es_mx: "Reiniciar la aplicación",
  },
} satisfies Section;
