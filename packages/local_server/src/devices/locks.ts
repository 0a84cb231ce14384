/** Locks: what they let the app do differs with their make. */
import { accepts, battery, connection, createDevice, type Device, feature, sets } from "./device";

export const frontDoor = (id: number) =>
  createDevice(id, "Front Door", "lock", "lock_locked", [
    feature("lock_lock", { is_locked: true }, { lock: { run: ({ device }) => lock(device, true) } }),
    feature("unlock_lock", { is_unlocked: false }, { unlock: { run: ({ device }) => lock(device, false) } }),
    feature(
      "access_code",
      { has_temporary: false, code_length: 4 },
      { set_temporary: sets({ has_temporary: true }), remove_temporary: sets({ has_temporary: false }) },
      { resource: { href: `/mobile/devices/${id}/user_codes` } },
    ),
    battery(88),
    connection(),
  ]);

function lock(device: Device, isLocked: boolean): void {
  for (const { name, fields } of device.features) {
    if (name === "lock_lock") fields.is_locked = isLocked;
    if (name === "unlock_lock") fields.is_unlocked = !isLocked;
  }
  device.icon = { name: isLocked ? "lock_locked" : "lock_unlocked", modifiers: [] };
}

export const deliveryGate = (id: number) =>
  createDevice(id, "Delivery Gate", "lock", "lock_locked", [
    feature("activate_lock", { is_activatable: true }, { activate: accepts() }),
  ]);
