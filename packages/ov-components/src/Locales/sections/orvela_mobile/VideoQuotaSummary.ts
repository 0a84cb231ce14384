import type { Section } from "ov-components/Locales/Text";

export const VideoQuotaSummary = {
  title: {
    en_us: "Recorded Video Capacity Summary",
    fr_ca: "Espace pour les vidéos enregistrées",
    es_mx: "Espacio para videos grabados",
  },
  explanation: {
    en_us: "About this storage",
    fr_ca: "À propos de cet espace",
    es_mx: "Acerca de este espacio",
  },
  gigabytes: { en_us: "#{SIZE}# GB", fr_ca: "#{SIZE}# Go", es_mx: "#{SIZE}# GB" },
  protected: { en_us: "Protected", fr_ca: "Protégé", es_mx: "Protegido" },
  used: { en_us: "Used", fr_ca: "Utilisé", es_mx: "Usado" },
  free: { en_us: "Free", fr_ca: "Libre", es_mx: "Libre" },
  totalStorage: {
    en_us: "Total storage: #{SIZE}#",
    fr_ca: "Espace total : #{SIZE}#",
    es_mx: "Espacio total: #{SIZE}#",
  },
  qualityAdvice: {
    en_us: "Change video quality under camera Settings to store smaller videos",
    fr_ca:
      "Changez la qualité vidéo dans les paramètres de la caméra pour enregistrer des vidéos plus petites",
    es_mx: "Cambie la calidad de video en la configuración de la cámara para guardar videos más pequeños",
  },
  deletionRule: {
    en_us: "Unprotected videos are automatically deleted if space runs out and a new video is recorded",
    fr_ca:
      "Les vidéos non protégées sont supprimées automatiquement si l'espace manque et qu'une nouvelle vidéo est enregistrée",
    es_mx:
      "Los videos no protegidos se eliminan automáticamente si se acaba el espacio y se graba un video nuevo",
  },
  full: {
    en_us:
      "Video storage is now full. Oldest unprotected videos in your recorded history will be removed to record new videos.",
    fr_ca:
      "L'espace vidéo est plein. Les plus anciennes vidéos non protégées seront supprimées pour en enregistrer de nouvelles.",
    es_mx:
      "El espacio para videos está lleno. Los videos no protegidos más antiguos se eliminarán para grabar videos nuevos.",
  },
  fullOfProtected: {
    en_us:
      "Video storage is now full with Protected videos. Buy more storage or archive some of your Protected videos.",
    fr_ca:
      "L'espace vidéo est rempli de vidéos protégées. Achetez plus d'espace ou archivez certaines de vos vidéos protégées.",
    es_mx:
      "El espacio está lleno de videos protegidos. Compre más espacio o archive algunos de sus videos protegidos.",
  },
  noAccess: {
    en_us:
      "Your house does not have access to video recording functionality. Please upgrade your subscription plan.",
    fr_ca: "Votre maison n'a pas accès à l'enregistrement vidéo. Veuillez passer à un forfait supérieur.",
    es_mx: "Su casa no tiene acceso a la grabación de video. Mejore su plan de suscripción.",
  },
} satisfies Section;
