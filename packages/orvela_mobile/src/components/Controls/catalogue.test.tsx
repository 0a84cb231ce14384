import { Device } from "orvela_mobile/models/device";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { afterEach, beforeEach, expect, test } from "vitest";
import { createControls } from "./createControlsForModel";

beforeEach(() => LocalSettings.setMultiVideoEnabled(true));
afterEach(() => LocalSettings.setMultiVideoEnabled(false));

const lock = (is_locked: boolean) => ({ name: "lock_lock", is_locked });
const unlock = (is_unlocked: boolean) => ({ name: "unlock_lock", is_unlocked });
const activate = (is_activatable: boolean) => ({ name: "activate_lock", is_activatable });
const camera = { name: "camera" };
const group = (...members: object[]) => ({
  name: "group",
  members: members.map((feature, id) => ({ id, type: "member", features: [feature] })),
});

test.each([
  ["a lock that is locked", [lock(true), unlock(false)], ["LockAndUnlock-0"]],
  ["a lock that is unlocked", [lock(false), unlock(true)], ["LockAndUnlock-0"]],
  ["a lock whose state is unknown", [lock(false), unlock(false), activate(true)], ["LockLockButton-0"]],
  ["a locked lock that can be activated", [lock(true), activate(true)], ["ActivateLockButton-0"]],
  ["an activated lock", [lock(false), activate(false)], ["LockLockButton-0"]],
  ["a locked lock that can't be activated", [lock(true), activate(false)], []],
  ["a lock that can only be activated", [activate(false)], ["ActivateLockButton-0"]],
  ["a lock that can only be locked", [lock(false)], []],
  ["an alarm without a switch", [{ name: "alarm", status: "on" }], []],
  ["a switch with a level", [{ name: "switch" }, { name: "dimmer" }], ["Dimmer-0", "Switch-1"]],
  ["a group of cameras", [group(camera, camera)], ["MultiCamera-0"]],
  ["a group with one camera", [group(camera, { name: "switch" })], []],
  ["an empty group", [group()], []],
  ["a thermostat with zones", [group({ name: "thermostat" }), { name: "thermostat" }], []],
])("%s gets the right controls", (_, features, keys) => {
  const device = new Device({ id: "1", type: "any", features }, { parse: true });
  const props = { isDetailed: true, showSpinner() {}, hideSpinner() {} };
  expect(createControls([device], props).map(({ key }) => key)).toEqual(keys);
});
