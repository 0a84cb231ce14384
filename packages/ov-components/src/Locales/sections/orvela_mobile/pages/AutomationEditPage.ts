import type { Section } from "ov-components/Locales/Text";

export const AutomationEditPage = {
  chooseOption: { en_us: "Choose an option", fr_ca: "Choisissez une option", es_mx: "Elija una opción" },
  addMoreOptions: {
    en_us: "Add more options",
    fr_ca: "Ajouter d'autres options",
    es_mx: "Agregar más opciones",
  },
  deletePart: {
    en_us: "Are you sure you want to delete this part of your automation?",
    fr_ca: "Voulez-vous vraiment supprimer cette partie de votre automatisation?",
    es_mx: "¿Seguro que desea eliminar esta parte de su automatización?",
  },
} satisfies Section;
