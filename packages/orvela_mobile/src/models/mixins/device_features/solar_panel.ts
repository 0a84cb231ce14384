import { chart, figure, flag } from "orvela_mobile/models/fields";
import { getTexts } from "ov-components/Locales/getTexts";
import { device as texts } from "ov-components/Locales/sections/orvela_mobile/models/device";
import { defineFeature } from "./defineFeature";

export const SolarPanel = defineFeature("solar_panel", {
  // Keeps the latest measurements visible while the solar panel is being set up again.
  keepsAttributes: true,
  fields: {
    is_setup: flag,
    history_chart: chart,
    energy_production_current: figure,
    energy_production_today: figure,
    energy_production_month: figure,
    energy_production_lifetime: figure,
    dollars_saved_today: figure,
    dollars_saved_month: figure,
    dollars_saved_lifetime: figure,
  },
  attributes: (record) => ({
    // Sets a name and an icon, since the server sends none for solar panels.
    name: getTexts(texts).energy,
    icon: "sun",
    is_setup: record.is_setup,
    ...(record.is_setup && {
      history_chart: record.history_chart,
      energy_production_current: record.energy_production_current,
      energy_production_today: record.energy_production_today,
      energy_production_month: record.energy_production_month,
      energy_production_lifetime: record.energy_production_lifetime,
      dollars_saved_today: record.dollars_saved_today,
      dollars_saved_month: record.dollars_saved_month,
      dollars_saved_lifetime: record.dollars_saved_lifetime,
    }),
  }),
});
