import type { Section } from "ov-components/Locales/Text";

export const PhoneEditPage = {
  controllableThermostatsLabel: {
    en_us: "Thermostats this user can control",
    fr_ca: "Thermostats que cet utilisateur peut commander",
    es_mx: "Termostatos que este usuario puede controlar",
  },
} satisfies Section;
