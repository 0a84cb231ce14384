import { mapValues } from "es-toolkit";
import type { LinkRecord } from "orvela_mobile/framework/link";
import type { ServerIcon } from "orvela_mobile/models/device";
import { omitWrongKinds } from "orvela_mobile/models/field_kinds";
import { defineFeature } from "./defineFeature";

export interface ButtonAction extends LinkRecord {
  button_text: string;
  icon?: ServerIcon;
  disabled?: boolean;
}

/** Buttons that the server names itself. */
export const ActionButtons = defineFeature("action_buttons", {
  attributes: (record) => ({
    actions: mapValues(record.actions as Record<string, ButtonAction>, omitWrongKinds),
  }),
  operations: (device) => ({
    performAction: (action: ButtonAction) => device.executeDeviceActionThenFetch(action, {}),
  }),
});
