import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ConfirmationDialog = {
  defaultConfirmText: commonTexts.ok,
  defaultCancelText: commonTexts.cancel,
} satisfies Section;
