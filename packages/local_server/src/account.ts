/**
 * The data of the server's single account. The files in `areas` add further fields to these interfaces by
 * `declare module "../account"`.
 */
import { type Device, findFeature } from "./devices/device";
import { Refusal } from "./reply";

export interface Account {
  buildings: Building[];
}

export interface Building {
  id: number;
  name: string;
  postal_code: string;
  devices: Device[];
}

/** Finds the item that a request refers to. If there is none, the request is refused with status 404. */
export function find<T>(items: readonly T[], isIt: (item: T) => boolean, name: string): T {
  const found = items.find(isIt);
  if (found === undefined) throw new Refusal(404, `This ${name} is no longer there.`);
  return found;
}

export const nextId = (items: readonly { id: number }[]): number =>
  Math.max(0, ...items.map(({ id }) => id)) + 1;

interface RoutedCall {
  account: Account;
  params: Record<string, string>;
}

/** The building from the parameter `:building` of the request's path. */
export const findBuilding = ({ account, params }: RoutedCall): Building =>
  find(account.buildings, ({ id }) => id === Number(params.building), "building");

/** The device from the parameter `:device` of the request's path. */
export const findDevice = ({ account, params }: RoutedCall): Device =>
  findDeviceById(account, Number(params.device));

export const findDeviceById = (account: Account, wanted: number): Device =>
  find(listDevices(account), ({ id }) => id === wanted, "device");

/** All devices of the account, including members of groups. */
export const listDevices = ({ buildings }: Account): Device[] =>
  buildings.flatMap(({ devices }) => devices.flatMap((device) => [device, ...(device.members ?? [])]));

/** The thermostats with these identifiers, for requests that change several thermostats. */
export const findThermostats = (account: Account, identifiers: unknown): Device[] =>
  listDevices(account).filter((device) => {
    const identifier = findFeature(device, "vantor")?.fields.device_identifier;
    return Array.isArray(identifiers) && identifiers.includes(identifier);
  });

export function removeDevice(account: Account, removed: Device): void {
  // Returns a list without the device `removed`. If this device is a group, its members take its place.
  const without = (devices: Device[]) =>
    devices.flatMap((device) => (device === removed ? (device.members ?? []) : [device]));
  for (const building of account.buildings) building.devices = without(building.devices);
  for (const group of listDevices(account)) if (group.members) group.members = without(group.members);
}
