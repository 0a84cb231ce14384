import type { Section } from "ov-components/Locales/Text";

/** Texts that several sections show word for word. A section names the key and takes the text from here. */
export const commonTexts = {
  apply: { en_us: "Apply", fr_ca: "Appliquer", es_mx: "Aplicar" },
  cancel: { en_us: "Cancel", fr_ca: "Annuler", es_mx: "Cancelar" },
  delete: { en_us: "Delete", fr_ca: "Supprimer", es_mx: "Eliminar" },
  no: { en_us: "No", fr_ca: "Non", es_mx: "No" },
  occupied: { en_us: "Occupied", fr_ca: "Occupé", es_mx: "Ocupado" },
  ok: { en_us: "OK", fr_ca: "OK", es_mx: "OK" },
  requestTimedOut: {
    en_us: "Request timed out.",
    fr_ca: "La demande a expiré.",
    es_mx: "Tiempo de solicitud agotado.",
  },
  save: { en_us: "Save", fr_ca: "Enregistrer", es_mx: "Guardar" },
  thermostats: { en_us: "Thermostats", fr_ca: "Thermostats", es_mx: "Termostatos" },
  unoccupied: { en_us: "Unoccupied", fr_ca: "Inoccupé", es_mx: "Desocupado" },
  yes: { en_us: "Yes", fr_ca: "Oui", es_mx: "Sí" },
} satisfies Section;
