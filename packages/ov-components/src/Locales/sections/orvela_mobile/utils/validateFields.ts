import { validatable } from "ov-components/Locales/sections/orvela_mobile/validatable";
import type { Section } from "ov-components/Locales/Text";

export const validateFields = {
  ...validatable,
  labelEarlyTemplate: {
    en_us: "#{LABEL}# is too early",
    fr_ca: "#{LABEL}# : trop tôt",
    es_mx: "#{LABEL}#: demasiado temprano",
  },
  labelLateTemplate: {
    en_us: "#{LABEL}# is too late",
    fr_ca: "#{LABEL}# : trop tard",
    es_mx: "#{LABEL}#: demasiado tarde",
  },
} satisfies Section;
