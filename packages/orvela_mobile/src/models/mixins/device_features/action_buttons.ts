import { mapValues } from "es-toolkit";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { type AttributesOf, flag, icon, readFields, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

const button = { button_text: text, icon, disabled: flag };

export type ButtonAction = LinkRecord & AttributesOf<typeof button>;

/** Buttons whose texts and actions come from the server. */
export const ActionButtons = defineFeature("action_buttons", {
  attributes: (record) => ({
    actions: mapValues(record.actions as Record<string, LinkRecord>, (action) => readFields(action, button)),
  }),
  operations: (device) => ({
    performAction: (action: ButtonAction) => device.executeDeviceActionThenFetch(action, {}),
  }),
});
