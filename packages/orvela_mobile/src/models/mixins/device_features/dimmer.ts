import { number } from "orvela_mobile/models/fields";
import { getTexts } from "ov-components/Locales/getTexts";
import { device as texts } from "ov-components/Locales/sections/orvela_mobile/models/device";
import { template } from "ov-components/Locales/template";
import { defineFeature } from "./defineFeature";

export const Dimmer = defineFeature("dimmer", {
  fields: { level: number },
  attributes: ({ level }) => ({
    dimmer_level: level,
    status:
      level === undefined ? undefined : template(getTexts(texts).levelTemplate, { level: String(level) }),
  }),
  operations: (_device, feature) => ({
    setDimmerLevel: (level: number) =>
      feature.performLatest(
        "set_level",
        { value: level },
        { dimmer_level: level },
        { otherwise: "Attempted to set level on a dimmer with no set level action" },
      ),
  }),
});
