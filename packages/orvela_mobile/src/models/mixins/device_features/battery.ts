import { Icons } from "orvela_mobile/icons";
import type { ServerIcon } from "orvela_mobile/models/device";
import { defineFeature } from "./defineFeature";

interface BatteryRecord {
  /** Such as "75% remaining". */
  label?: string | number;
  updated_at?: string;
  icon?: ServerIcon;
}

export const Battery = defineFeature("battery", {
  attributes: (record: BatteryRecord) => ({
    battery_label: String(record.label ?? "")
      .trim()
      .replace(/\s*remaining$/, ""),
    battery_updated_at: record.updated_at,
    battery_icon: Icons.getString(record.icon),
  }),
});
