/** The controls and the features that they need. A new control needs a line here and one in `lateControls`. */
import { LocalSettings } from "orvela_mobile/models/local_settings";
import * as features from "orvela_mobile/models/mixins/device_features";
import { chooseLockControl } from "./chooseLockControl";
import { control } from "./control";
import { lateControl } from "./lateControl";
import { Thermostat } from "./Thermostat";

/**
 * All controls, in the order in which a device's page shows them. A tile only shows the first control that fits the
 * device.
 */
export const deviceControls = [
  lateControl("MultiCamera", features.Group, (device) => {
    const members = [...device.getGroupMembers()];
    const hasPictures = members.length > 0 && members.every((member) => member.hasFeature(features.Camera));
    return hasPictures && LocalSettings.getMultiVideoEnabled();
  }),
  lateControl("Alarm", features.Alarm, (device) => device.canToggleAlarm()),
  lateControl("Barrier", features.Barrier),
  lateControl("Camera", features.Camera),
  lateControl("Dimmer", features.Dimmer),
  lateControl("Fan", features.Fan),
  lateControl(
    "LockAndUnlock",
    [features.LockLock, features.UnlockLock],
    (device) => chooseLockControl(device) === "LockAndUnlock",
  ),
  lateControl(
    "LockLockButton",
    features.LockLock,
    (device) => chooseLockControl(device) === "LockLockButton",
  ),
  lateControl(
    "ActivateLockButton",
    features.ActivateLock,
    (device) => chooseLockControl(device) === "ActivateLockButton",
  ),
  lateControl("NestStructure", features.Occupancy),
  lateControl("NestCamera", features.Streamable),
  lateControl("Speaker", features.Speaker),
  lateControl("Switch", features.Switch),
  control("Thermostat", features.Thermostat, Thermostat, (device) => !device.isGroup()),
  lateControl("Valve", features.Valve),
  lateControl("WindowShadeSetPercentOpen", features.WindowShadeSetPercentOpen),
  lateControl("WindowShadeOpenCloseStop", features.WindowShadeOpenCloseStop),
  lateControl("ActionButtons", features.ActionButtons),
] as const;
