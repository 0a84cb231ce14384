import type { Section } from "ov-components/Locales/Text";

/** The short names of the days, shown in capitals. The keys are the server's names of the days. */
export const Schedule = {
  mon: { en_us: "mon", fr_ca: "lun", es_mx: "lun" },
  tue: { en_us: "tue", fr_ca: "mar", es_mx: "mar" },
  wed: { en_us: "wed", fr_ca: "mer", es_mx: "mié" },
  thu: { en_us: "thu", fr_ca: "jeu", es_mx: "jue" },
  fri: { en_us: "fri", fr_ca: "ven", es_mx: "vie" },
  sat: { en_us: "sat", fr_ca: "sam", es_mx: "sáb" },
  sun: { en_us: "sun", fr_ca: "dim", es_mx: "dom" },
} satisfies Section;

/** The full names of the days, for screen readers. */
export const fullDays = {
  mon: { en_us: "Monday", fr_ca: "Lundi", es_mx: "Lunes" },
  tue: { en_us: "Tuesday", fr_ca: "Mardi", es_mx: "Martes" },
  wed: { en_us: "Wednesday", fr_ca: "Mercredi", es_mx: "Miércoles" },
  thu: { en_us: "Thursday", fr_ca: "Jeudi", es_mx: "Jueves" },
  fri: { en_us: "Friday", fr_ca: "Vendredi", es_mx: "Viernes" },
  sat: { en_us: "Saturday", fr_ca: "Samedi", es_mx: "Sábado" },
  sun: { en_us: "Sunday", fr_ca: "Dimanche", es_mx: "Domingo" },
  everyDay: { en_us: "Every day", fr_ca: "Tous les jours", es_mx: "Todos los días" },
} satisfies Section;
