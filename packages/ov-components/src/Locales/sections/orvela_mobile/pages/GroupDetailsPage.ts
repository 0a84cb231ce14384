import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const GroupDetailsPage = {
  emptyGroupMessage: {
    en_us: "This group is empty. Edit the group to add devices.",
    fr_ca: "Ce groupe est vide. Modifiez-le pour y ajouter des appareils.",
    es_mx: "Este grupo está vacío. Edite el grupo para agregar dispositivos.",
  },
  editGroupButton: { en_us: "Edit Group", fr_ca: "Modifier le groupe", es_mx: "Editar grupo" },
  loadingDevices: commonTexts.loadingDevices,
} satisfies Section;
