import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const BuildingDetails = {
  buildingDetailsLabel: {
    en_us: "Building Details",
    fr_ca: "Détails du bâtiment",
    es_mx: "Detalles del edificio",
  },
  nameLabel: commonTexts.name,
  postalCodeLabel: { en_us: "Postal Code", fr_ca: "Code postal", es_mx: "Código postal" },
  devices: { en_us: "Devices", fr_ca: "Appareils", es_mx: "Dispositivos" },
  none: commonTexts.none,
  minOneBuilding: {
    en_us: "This action cannot be completed because your account must have a minimum of one building.",
    fr_ca: "Cette action est impossible, car votre compte doit compter au moins un bâtiment.",
    es_mx: "No se puede completar esta acción porque su cuenta debe tener al menos un edificio.",
  },
  deleteConfirmation: {
    en_us: "Are you sure you want to delete this Building?",
    fr_ca: "Voulez-vous vraiment supprimer ce bâtiment?",
    es_mx: "¿Seguro que desea eliminar este edificio?",
  },
  delete: commonTexts.delete,
  hasDevicesCannotDelete: {
    en_us: "This action cannot be completed because this building contains enrolled devices.",
    fr_ca: "Cette action est impossible, car ce bâtiment contient des appareils inscrits.",
    es_mx: "No se puede completar esta acción porque este edificio contiene dispositivos registrados.",
  },
} satisfies Section;
