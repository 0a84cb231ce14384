import { defineFeature } from "./defineFeature";

/** How long a thermostat heated and cooled, as the server prepares it for display. */
export interface RuntimeHistoryReport {
  /** A configuration for the charting component. */
  chart: object;
  table: {
    headings: string[];
    series: { name: string; data?: (number | string | null)[] }[];
  };
}

export const RuntimeHistory = defineFeature("runtime_history", {
  operations: (_device, feature) => {
    const options = { updateModelWithResponse: false, isReading: true } as const;
    const request = (action: string) => feature.perform(action, {}, options) as Promise<RuntimeHistoryReport>;
    return {
      getDailyRuntimeHistory: () => request("get_runtime_history"),
      getMonthlyRuntimeHistory: () => request("get_monthly_runtime_history"),
    };
  },
});
