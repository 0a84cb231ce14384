import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const VantorDevicesGroupsDialog = {
  thermostatsTitle: commonTexts.thermostats,
  cancel: commonTexts.cancel,
  apply: commonTexts.apply,
} satisfies Section;
