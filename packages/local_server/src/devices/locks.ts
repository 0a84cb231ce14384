/** Locks of several makes, which support different actions. */
import { Refusal } from "../reply";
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

export interface LockCode {
  id: number;
  /** The name of the person who uses the code. */
  name: string;
  code: string;
}

export const frontDoor = (id: number): Device => ({
  ...createDevice(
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
        { set_temporary: { run: setTemporaryCode }, remove_temporary: sets({ has_temporary: false }) },
        { resource: { href: `/mobile/devices/${id}/user_codes` } },
      ),
      battery(88),
      connection(),
    ],
    { status: "locked" },
  ),
  codes: [
    { id: 1, name: "Manager", code: "2580" },
    { id: 2, name: "Cleaning Crew", code: "0137" },
  ],
});

const setTemporaryCode: Action["run"] = ({ device, fields, body }) => {
  refuseTakenCode(device, body.code);
  fields.has_temporary = true;
};

/** Refuses a code that another person already has. */
export function refuseTakenCode({ name, codes = [] }: Device, code: string, owner?: LockCode): void {
  if (!codes.some((other) => other !== owner && other.code === code)) return;
  throw new Refusal(422, `${name} refused the code: somebody has it already.`);
}

/** A gate that the app can only activate. It is then opened by hand. */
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
