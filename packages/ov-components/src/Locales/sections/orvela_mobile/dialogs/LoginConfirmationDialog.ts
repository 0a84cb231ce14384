import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const LoginConfirmationDialog = {
  defaultConfirmText: commonTexts.ok,
  defaultCancelText: commonTexts.cancel,
  passwordLabel: commonTexts.password,
} satisfies Section;
