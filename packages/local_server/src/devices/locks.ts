/** Locks: what they let the app do differs with their make. */
import {
  type Action,
  battery,
  connection,
  createDevice,
  type Device,
  feature,
  findFeature,
  sets,
  show,
} from "./device";

export const frontDoor = (id: number) =>
  createDevice(
    id,
    "Front Door",
    "lock",
    "lock_locked",
    [
      feature("lock_lock", { is_locked: true }, { lock: turns({ isLocked: true }) }),
      feature("unlock_lock", { is_unlocked: false }, { unlock: turns({ isLocked: false }) }),
      feature(
        "access_code",
        { has_temporary: false, code_length: 4 },
        { set_temporary: sets({ has_temporary: true }), remove_temporary: sets({ has_temporary: false }) },
        { resource: { href: `/mobile/devices/${id}/user_codes` } },
      ),
      battery(88),
      connection(),
    ],
    { status: "locked" },
  );

/** It is opened at the door, by whoever comes after it was activated. */
export const deliveryGate = (id: number) =>
  createDevice(
    id,
    "Delivery Gate",
    "lock",
    "lock_locked",
    [
      feature("lock_lock", { is_locked: true }, { lock: turns({ isLocked: true }) }),
      feature("activate_lock", { is_activatable: true }, { activate: turns({ isLocked: false }) }),
    ],
    { status: "locked" },
  );

const turns = ({ isLocked }: { isLocked: boolean }): Action => ({
  run: ({ device }) => turn(device, isLocked),
});

function turn(lock: Device, isLocked: boolean): void {
  Object.assign(findFeature(lock, "lock_lock")?.fields ?? {}, { is_locked: isLocked });
  Object.assign(findFeature(lock, "unlock_lock")?.fields ?? {}, { is_unlocked: !isLocked });
  Object.assign(findFeature(lock, "activate_lock")?.fields ?? {}, { is_activatable: isLocked });
  show(lock, isLocked ? "lock_locked" : "lock_unlocked", isLocked ? "locked" : "unlocked");
}
