import type { Device } from "orvela_mobile/models/device";
import { DeviceList } from "orvela_mobile/models/device_list";
import { defineFeature } from "./defineFeature";
import type { FeatureState } from "./feature_state";

/** Devices shown as one. With `Thermostat` as well it is one thermostat with several zones. */
export const Group = defineFeature("group", {
  operations(device, feature: FeatureState<{ members?: object[] }>) {
    const members = new DeviceList([], { model: device.constructor as typeof Device });
    members.group = device;
    feature.onRecord(({ members: records = [] }) => {
      members.set(records, { parse: true });
    });
    return { getGroupMembers: () => members };
  },
});
