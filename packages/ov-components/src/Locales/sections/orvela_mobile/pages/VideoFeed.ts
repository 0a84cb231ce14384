import type { Section } from "ov-components/Locales/Text";

export const VideoFeed = {
  video: { en_us: "Video", fr_ca: "Vidéo", es_mx: "Video" },
  recordedVideo: { en_us: "Recorded Video", fr_ca: "Vidéo enregistrée", es_mx: "Video grabado" },
  loading: { en_us: "Loading video", fr_ca: "Chargement de la vidéo", es_mx: "Cargando el video" },
  loadingHD: { en_us: "Loading HD video", fr_ca: "Chargement de la vidéo HD", es_mx: "Cargando el video HD" },
  buffering: { en_us: "Buffering...", fr_ca: "Mise en mémoire tampon...", es_mx: "Cargando..." },
  streamEnded: {
    en_us: "The video stream has ended.",
    fr_ca: "Le flux vidéo est terminé.",
    es_mx: "La transmisión de video terminó.",
  },
  clipFailed: {
    en_us: "There was an error playing the video.",
    fr_ca: "Une erreur s'est produite pendant la lecture de la vidéo.",
    es_mx: "Ocurrió un error al reproducir el video.",
  },
  panLeft: { en_us: "Turn left", fr_ca: "Tourner à gauche", es_mx: "Girar a la izquierda" },
  panRight: { en_us: "Turn right", fr_ca: "Tourner à droite", es_mx: "Girar a la derecha" },
  tiltUp: { en_us: "Turn up", fr_ca: "Tourner vers le haut", es_mx: "Girar hacia arriba" },
  tiltDown: { en_us: "Turn down", fr_ca: "Tourner vers le bas", es_mx: "Girar hacia abajo" },

  // Shown only after a support code has turned on debugging of cameras.
  debug: { en_us: "DEBUG: #{TEXT}#", fr_ca: "DÉBOGAGE : #{TEXT}#", es_mx: "DEPURACIÓN: #{TEXT}#" },
  debugOpened: { en_us: "video feed opened", fr_ca: "flux vidéo ouvert", es_mx: "transmisión abierta" },
  debugClosed: {
    en_us: "video feed closed - stream ended (serverside)",
    fr_ca: "flux vidéo fermé - diffusion terminée (serveur)",
    es_mx: "transmisión cerrada - terminó (servidor)",
  },
  debugCloseFailed: {
    en_us: "video feed closed - error (serverside)",
    fr_ca: "flux vidéo fermé - erreur (serveur)",
    es_mx: "transmisión cerrada - error (servidor)",
  },
  debugFailed: {
    en_us: "video feed error (serverside)",
    fr_ca: "erreur du flux vidéo (serveur)",
    es_mx: "error de la transmisión (servidor)",
  },
  debugRecording: {
    en_us: "recording started successfully (serverside)",
    fr_ca: "enregistrement démarré (serveur)",
    es_mx: "grabación iniciada (servidor)",
  },
  debugFirstFrame: {
    en_us: "first video frame is now present (clientside)",
    fr_ca: "première image de la vidéo présente (client)",
    es_mx: "primera imagen del video presente (cliente)",
  },
  debugRecord: {
    en_us: "starting recording... (clientside)",
    fr_ca: "démarrage de l'enregistrement... (client)",
    es_mx: "iniciando la grabación... (cliente)",
  },
  debugEnded: {
    en_us: "video player said video is over (clientside)",
    fr_ca: "le lecteur a dit que la vidéo est terminée (client)",
    es_mx: "el reproductor dijo que el video terminó (cliente)",
  },
} satisfies Section;
