import { commonTexts } from "ov-components/Locales/commonTexts";
import type { Section } from "ov-components/Locales/Text";

export const ServerStep = {
  errorToast: commonTexts.errorOccurred,
  networkError: commonTexts.networkError,
} satisfies Section;
