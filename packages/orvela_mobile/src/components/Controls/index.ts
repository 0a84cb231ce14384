/** Which control goes with which features of a device. A new control needs a line here and a file of its own. */
import { hasPage } from "orvela_mobile/components/Routing/hasPage";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import * as features from "orvela_mobile/models/mixins/device_features";
import { ActionButtons } from "./ActionButtons";
import { ActivateLockButton } from "./ActivateLockButton";
import { Alarm } from "./Alarm";
import { Barrier } from "./Barrier";
import { Camera } from "./Camera";
import { chooseLockControl } from "./chooseLockControl";
import { control } from "./control";
import { Dimmer } from "./Dimmer";
import { Fan } from "./Fan";
import { LockAndUnlock } from "./LockAndUnlock";
import { LockLockButton } from "./LockLockButton";
import { MultiCamera } from "./MultiCamera";
import { NestCamera } from "./NestCamera";
import { NestStructure } from "./NestStructure";
import { Speaker } from "./Speaker";
import { Switch } from "./Switch";
import { Thermostat } from "./Thermostat";
import { Valve } from "./Valve";
import { WindowShadeOpenCloseStop } from "./WindowShadeOpenCloseStop";
import { WindowShadeSetPercentOpen } from "./WindowShadeSetPercentOpen";

/** In the order in which a details page shows them; a tile has room for the first one only. */
export const deviceControls = [
  control("MultiCamera", features.Group, MultiCamera, (device) => {
    const members = [...device.getGroupMembers()];
    const hasPictures = members.length > 0 && members.every((member) => member.hasFeature(features.Camera));
    return hasPictures && LocalSettings.getMultiVideoEnabled() && hasPage("/app/multi-video-feed");
  }),
  control("Alarm", features.Alarm, Alarm, (device) => device.canToggleAlarm()),
  control("Barrier", features.Barrier, Barrier),
  control("Camera", features.Camera, Camera, () => hasPage("/app/video-feed")),
  control("Dimmer", features.Dimmer, Dimmer),
  control("Fan", features.Fan, Fan),
  control(
    "LockAndUnlock",
    [features.LockLock, features.UnlockLock],
    LockAndUnlock,
    (device) => chooseLockControl(device) === "LockAndUnlock",
  ),
  control(
    "LockLockButton",
    features.LockLock,
    LockLockButton,
    (device) => chooseLockControl(device) === "LockLockButton",
  ),
  control(
    "ActivateLockButton",
    features.ActivateLock,
    ActivateLockButton,
    (device) => chooseLockControl(device) === "ActivateLockButton",
  ),
  control("NestStructure", features.Occupancy, NestStructure),
  control("NestCamera", features.Streamable, NestCamera),
  control("Speaker", features.Speaker, Speaker),
  control("Switch", features.Switch, Switch),
  control("Thermostat", features.Thermostat, Thermostat, (device) => !device.isGroup()),
  control("Valve", features.Valve, Valve),
  control("WindowShadeSetPercentOpen", features.WindowShadeSetPercentOpen, WindowShadeSetPercentOpen),
  control("WindowShadeOpenCloseStop", features.WindowShadeOpenCloseStop, WindowShadeOpenCloseStop),
  control("ActionButtons", features.ActionButtons, ActionButtons),
] as const;
