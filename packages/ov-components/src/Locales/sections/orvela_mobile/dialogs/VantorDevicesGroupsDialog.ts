import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const VantorDevicesGroupsDialog = {
  thermostatsTitle: { en_us: "Thermostats", fr_ca: "Thermostats", es_mx: "Termostatos" },
  cancel: commonTexts.cancel,
  apply: commonTexts.apply,
} satisfies Section;
