/** The data of a device: its record, and its features with their actions. */
import type { Account } from "../account";
import { Refusal } from "../reply";
import type { ControllerButton } from "./controllers";
import type { LockCode } from "./locks";
import type { Schedule } from "./schedule";

export type Fields = Record<string, unknown>;

export interface ActionContext {
  device: Device;
  /** The fields of the feature to which the action belongs. The action may change them. */
  fields: Fields;
  // biome-ignore lint/suspicious/noExplicitAny: the app may send any body
  body: any;
  /** Finds the devices with these identifiers, for actions that change several devices. */
  devices: (identifiers: unknown) => Device[];
  account: Account;
}

export interface Action {
  method?: "GET" | "POST" | "PUT";
  /** Whether the action continues after the reply. The app then polls the progress. */
  isLong?: boolean;
  /**
   * Whether the action changes between two states. Its link then names the current state, and the action has no effect
   * once the device has left that state. Two phones that send "Close" at the same time would otherwise cancel each
   * other out.
   */
  isToggle?: boolean;
  /** Sets the state that the device shows until a long action has ended. */
  begin?: (context: Pick<ActionContext, "device" | "fields">) => void;
  /** Fields that the action's link gets besides or instead of `href` and `method`, for example a button's text. */
  link?: Fields;
  /** Performs the action. Returns the result for the reply, or undefined to reply with the device's new record. */
  run: (context: ActionContext) => unknown;
}

export interface Feature {
  name: string;
  fields: Fields;
  actions: Record<string, Action>;
  /** Links of the feature that don't belong to an action. */
  links?: Fields;
}

export interface SettingOption {
  value: string | number | boolean;
  label: string;
  /** A question that the user has to confirm before this option is applied. */
  dialog_message?: string;
  cancel_by_default?: boolean;
}

/** A setting of a device. If the same value is also a field of a feature, the setting reads and changes that field. */
export interface Setting {
  type: string;
  title: string;
  options: SettingOption[];
  value: unknown;
}

export interface Device {
  id: number;
  name: string;
  type: string;
  icon: unknown;
  /** Additional fields of the device's record that don't belong to a feature. */
  fields?: Fields;
  features: Feature[];
  settings?: Setting[];
  members?: Device[];
  schedule?: Schedule;
  /** The buttons of a wall controller. */
  buttons?: ControllerButton[];
  /** The codes of a lock. */
  codes?: LockCode[];
  /** When the device is turned on automatically, such as "At sunset". */
  automatedFor?: string;
  /** Fields that the server only sends when the app requests the device's details. */
  details?: Fields;
}

export const feature = (
  name: string,
  fields: Fields = {},
  actions: Record<string, Action> = {},
  links?: Fields,
): Feature => ({ name, fields, actions, links });

/**
 * Creates an action that sets fields of its feature. `change` contains the new values, or reads them from the
 * request's body.
 */
export const sets = (
  change: Fields | ((body: ActionContext["body"]) => Fields),
  more: Partial<Action> = {},
) =>
  ({
    ...more,
    run: ({ fields, body }) => {
      Object.assign(fields, typeof change === "function" ? change(body) : change);
    },
  }) satisfies Action;

/** Creates an action that changes nothing and replies with `result`. */
export const accepts = (result?: unknown, more: Partial<Action> = {}): Action => ({
  ...more,
  run: () => result,
});

export function findFeature(device: Device, name: string): Feature | undefined {
  return device.features.find((each) => each.name === name);
}

/**
 * Creates an action that switches between two states. The name of the icon consists of `icon` and the state, such as
 * "valve_open".
 */
export const flips = (one: string, other: string, icon: string): Action => ({
  isToggle: true,
  run: ({ device, fields }) => {
    fields.status = fields.status === one ? other : one;
    show(device, `${icon}_${fields.status}`);
  },
});

export const createDevice = (
  id: number,
  name: string,
  type: string,
  icon: string,
  features: Feature[],
  fields?: Fields,
): Device => ({ id, name, type, icon: { name: icon, modifiers: [] }, features, fields });

/** Sets the icon of a device, and its status if one is given. Some devices have the status in a feature instead. */
export function show(device: Device, icon: string, status?: string): void {
  device.icon = { name: icon, modifiers: [] };
  if (status !== undefined) device.fields = { ...device.fields, status };
}

export const connection = () =>
  feature("connection", { signal_strength: 90, connection_protocol: "Z-Wave", is_connected: true });

export const battery = (level: number) =>
  feature("battery", {
    label: `${level}% remaining`,
    updated_at: "2026-12-31T10:00:00Z",
    icon: { name: "battery_full", modifiers: [] },
  });

/** Refuses a command if the device isn't connected. */
export function requireConnection(device: Device): void {
  if (findFeature(device, "connection")?.fields.is_connected !== false) return;
  throw new Refusal(422, `${device.name}: device did not respond.`);
}
