import { number } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

export const WindowShadeSetPercentOpen = defineFeature("window_shade_set_percent_open", {
  fields: { percent_open: number },
  attributes: (record) => ({ percent_open: record.percent_open }),
  operations: (_device, feature) => ({
    setPercentOpen: (percent_open: number) =>
      feature.performLatest("set_percent_open", { percent_open }, { percent_open }),
  }),
});
