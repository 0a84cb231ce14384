import type { Section } from "ov-components/Locales/Text";

export const setting = {
  descriptionPastTemplate: {
    en_us: "Changed #{TITLE}# to #{LABEL}#",
    fr_ca: "#{TITLE}# : réglé à #{LABEL}#",
    es_mx: "#{TITLE}#: se cambió a #{LABEL}#",
  },
  descriptionPresentTemplate: {
    en_us: "Changing #{TITLE}# to #{LABEL}#",
    fr_ca: "#{TITLE}# : réglage à #{LABEL}#",
    es_mx: "#{TITLE}#: cambiando a #{LABEL}#",
  },
  descriptionFailureTemplate: {
    en_us: "Failed to change #{TITLE}# to #{LABEL}#",
    fr_ca: "#{TITLE}# : impossible de régler à #{LABEL}#",
    es_mx: "#{TITLE}#: no se pudo cambiar a #{LABEL}#",
  },
} satisfies Section;
