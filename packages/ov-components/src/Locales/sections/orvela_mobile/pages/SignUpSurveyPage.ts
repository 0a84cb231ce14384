import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const SignUpSurveyPage = {
  title: {
    en_us: "Purchase Information",
    fr_ca: "Renseignements sur l'achat",
    es_mx: "Información de la compra",
  },
  loading: {
    en_us: "Loading Survey Questions",
    fr_ca: "Chargement des questions du sondage",
    es_mx: "Cargando las preguntas de la encuesta",
  },
  submit: commonTexts.submit,
} satisfies Section;
