import type { Section } from "ov-components/Locales/Text";

/**
 * Error messages for form fields. In French and Spanish they say "the field", because the gender of the label isn't
 * known.
 */
export const validatable = {
  labelRequiredTemplate: {
    en_us: "#{LABEL}# is required",
    fr_ca: "Le champ « #{LABEL}# » est obligatoire",
    es_mx: "El campo «#{LABEL}#» es obligatorio",
  },
  labelDoesNotMatchTemplate: {
    en_us: "#{LABEL}# does not match",
    fr_ca: "Le champ « #{LABEL}# » ne correspond pas",
    es_mx: "El campo «#{LABEL}#» no coincide",
  },
  labelInvalidTemplate: {
    en_us: "#{LABEL}# is invalid",
    fr_ca: "Le champ « #{LABEL}# » n'est pas valide",
    es_mx: "El campo «#{LABEL}#» no es válido",
  },
  labelExactLengthCharsTemplate: {
    en_us: "#{LABEL}# must be #{FIELDLENGTH}# characters",
    fr_ca: "Le champ « #{LABEL}# » doit comporter #{FIELDLENGTH}# caractères",
    es_mx: "El campo «#{LABEL}#» debe tener #{FIELDLENGTH}# caracteres",
  },
  labelMinLengthCharsTemplate: {
    en_us: "#{LABEL}# must be at least #{FIELDMINLENGTH}# characters",
    fr_ca: "Le champ « #{LABEL}# » doit comporter au moins #{FIELDMINLENGTH}# caractères",
    es_mx: "El campo «#{LABEL}#» debe tener al menos #{FIELDMINLENGTH}# caracteres",
  },
  labelMaxLengthCharsTemplate: {
    en_us: "#{LABEL}# must be #{FIELDMAXLENGTH}# characters or fewer",
    fr_ca: "Le champ « #{LABEL}# » doit comporter au plus #{FIELDMAXLENGTH}# caractères",
    es_mx: "El campo «#{LABEL}#» debe tener como máximo #{FIELDMAXLENGTH}# caracteres",
  },
  labelMinNumberTemplate: {
    en_us: "#{LABEL}# must be at least #{FIELDMIN}#",
    fr_ca: "Le champ « #{LABEL}# » doit être d'au moins #{FIELDMIN}#",
    es_mx: "El campo «#{LABEL}#» debe ser al menos #{FIELDMIN}#",
  },
  labelMaxNumberTemplate: {
    en_us: "#{LABEL}# cannot be greater than #{FIELDMAX}#",
    fr_ca: "Le champ « #{LABEL}# » ne peut pas être supérieur à #{FIELDMAX}#",
    es_mx: "El campo «#{LABEL}#» no puede ser mayor que #{FIELDMAX}#",
  },
} satisfies Section;
