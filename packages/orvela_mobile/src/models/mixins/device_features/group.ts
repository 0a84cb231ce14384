import type { Device } from "orvela_mobile/models/device";
import { DeviceList } from "orvela_mobile/models/device_list";
import { asSent } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

/** A group of devices. A group that also has the feature `Thermostat` is a thermostat with several zones. */
export const Group = defineFeature("group", {
  fields: { members: asSent<object[]>() },
  operations(device, feature) {
    const members = new DeviceList([], { model: device.constructor as typeof Device });
    members.group = device;
    feature.onRecord(({ members: records = [] }) => {
      members.set(records, { parse: true });
    });
    return { getGroupMembers: () => members };
  },
});
