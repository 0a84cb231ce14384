import { Schema } from "orvela_mobile/models/schema";
import { defineFeature } from "./defineFeature";

export const Sprinkler = defineFeature("sprinkler", {
  operations(device, feature) {
    /** Fetches the sprinkler's state. The state is in the sprinkler's details or, if there are none, in its record. */
    const readWatering = () =>
      device.readResult((options) =>
        device.hasDetailsLink() ? device.fetchDetails(options) : device.fetch(options),
      );
    async function performThenFetchDetails(action: string, data?: object): Promise<void> {
      await feature.perform(action, data, { updateModelWithResponse: false });
      await readWatering();
    }
    return {
      readWatering,
      inStandbyMode: () => device.get("standby_mode"),
      enableStandbyMode: (isEnabled: boolean) =>
        performThenFetchDetails("standby_mode", { value: isEnabled }),
      stopWater: () => performThenFetchDetails("stop_water"),
      /** Loads the form in which the user chooses the zones to water. */
      async fetchWaterZonesSchema(): Promise<Schema> {
        const reply = await feature.perform("water_zones", {}, { updateModelWithResponse: false });
        return new Schema(reply as object, { parse: true });
      },
    };
  },
});
