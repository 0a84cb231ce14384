import { getString } from "orvela_mobile/icons/firstServerIcon";
import { icon, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

export const Battery = defineFeature("battery", {
  fields: {
    /** The text for the battery's level, such as "75% remaining". */
    label: text,
    updated_at: text,
    icon,
  },
  attributes: ({ label = "", ...record }) => ({
    battery_label: label.trim().replace(/\s*remaining$/, ""),
    battery_updated_at: record.updated_at,
    battery_icon: getString(record.icon),
  }),
});
