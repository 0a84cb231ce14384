import { link } from "orvela_mobile/models/fields";
import { followLink } from "orvela_mobile/models/followLink";
import { defineFeature } from "./defineFeature";

/** A device whose Wi-Fi settings the app can change while the phone is near it. */
function defineWifiConfiguration(name: string) {
  return defineFeature(name, {
    fields: { get_last_update_time: link },
    operations: (device, feature) => ({
      /**
       * Requests the time of the server's latest contact with the device. The Wi-Fi wizards poll this time until the
       * device is connected again.
       */
      async fetchLastUpdateTime(): Promise<Date | undefined> {
        const link = feature.record.actions.get_last_update_time ?? feature.record.get_last_update_time;
        if (!link) throw new Error(`The ${name} feature had no get_last_update_time action`);
        const reply = await followLink<{ last_update_time?: string }>(device, link, { silent: true });
        return reply?.last_update_time ? new Date(reply.last_update_time) : undefined;
      },
    }),
  });
}

export const KV508WifiConfiguration = defineWifiConfiguration("kv508_wifi_configuration");
export const ZephlinWifiConfiguration = defineWifiConfiguration("zephlin_wifi_configuration");
