import type { Section } from "ov-components/Locales/Text";

export const RecordedVideoPage = {
  title: { en_us: "Videos", fr_ca: "Vidéos", es_mx: "Videos" },
  noVideos: {
    en_us: "You currently don't have any recorded videos.",
    fr_ca: "Vous n'avez actuellement aucune vidéo enregistrée.",
    es_mx: "Por el momento no tiene videos grabados.",
  },
  notLoaded: {
    en_us: "The videos could not be loaded.",
    fr_ca: "Les vidéos n'ont pas pu être chargées.",
    es_mx: "No se pudieron cargar los videos.",
  },
  /** How the time of the recording is shown, as a format for dayjs. */
  recordedAtPattern: {
    en_us: "ddd, MM/DD/YY h:mm A",
    fr_ca: "ddd YYYY-MM-DD, H[\u00a0h\u00a0]mm",
    es_mx: "ddd DD/MM/YY h:mm A",
  },
  trigger: {
    en_us: "Trigger: #{TRIGGER}#",
    fr_ca: "Déclencheur : #{TRIGGER}#",
    es_mx: "Activador: #{TRIGGER}#",
  },
  size: { en_us: "Size: #{SIZE}#", fr_ca: "Taille : #{SIZE}#", es_mx: "Tamaño: #{SIZE}#" },
  resolution: {
    en_us: "Resolution: #{RESOLUTION}#",
    fr_ca: "Résolution : #{RESOLUTION}#",
    es_mx: "Resolución: #{RESOLUTION}#",
  },
  protected: { en_us: "Protected", fr_ca: "Protégée", es_mx: "Protegido" },
  deleteConfirmation: {
    en_us: "Are you sure you want to delete this video?",
    fr_ca: "Voulez-vous vraiment supprimer cette vidéo?",
    es_mx: "¿Seguro que desea eliminar este video?",
  },
} satisfies Section;
