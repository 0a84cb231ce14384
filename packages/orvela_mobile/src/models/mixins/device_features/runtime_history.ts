import {
  type AttributesOf,
  chart,
  figure,
  list,
  readFields,
  record,
  row,
  text,
} from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** The chart and table of a thermostat's runtime, which the server creates. */
const report = {
  chart,
  table: record({ headings: row(text), series: list(record({ name: text, data: row(figure) })) }),
};

export type RuntimeHistoryReport = AttributesOf<typeof report>;

export const RuntimeHistory = defineFeature("runtime_history", {
  operations: (_device, feature) => {
    const options = { updateModelWithResponse: false, isReading: true } as const;
    const request = async (action: string): Promise<RuntimeHistoryReport> =>
      readFields(Object(await feature.perform(action, {}, options)), report);
    return {
      getDailyRuntimeHistory: () => request("get_runtime_history"),
      getMonthlyRuntimeHistory: () => request("get_monthly_runtime_history"),
    };
  },
});
