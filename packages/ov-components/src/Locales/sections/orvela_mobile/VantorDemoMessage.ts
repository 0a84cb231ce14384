import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const VantorDemoMessage = {
  demoMessage: {
    en_us:
      "Demo mode allows you to navigate throughout the Vantor app and explore how it operates.  As you use the Vantor app in this mode, any changes you make are not saved.",
    fr_ca:
      "Le mode démo vous permet de naviguer dans l'application Vantor et d'explorer son fonctionnement. Lorsque vous utilisez l'application Vantor dans ce mode, les modifications que vous apportez ne sont pas enregistrées.",
    es_mx:
      "El modo Demo permite navegar a través de la aplicación del Vantor y explorar como opera.  Cuando utilice la aplicación de Vantor en este modo, cualquier cambio que realice no será guardado.",
  },
  okButton: commonTexts.ok,
} satisfies Section;
