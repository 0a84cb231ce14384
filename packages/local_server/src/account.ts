/** What the service keeps for its one account. Each area adds its own part: `declare module "../account"`. */
import type { Device } from "./devices/device";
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

/** The item that a request is about. */
export function find<T>(items: readonly T[], isIt: (item: T) => boolean, name: string): T {
  const found = items.find(isIt);
  if (found === undefined) throw new Refusal(404, `This ${name} is no longer there.`);
  return found;
}

/** By the `:building` of a route. */
export const findBuilding = (call: { account: Account; params: Record<string, string> }): Building =>
  find(call.account.buildings, ({ id }) => id === Number(call.params.building), "building");

export const findDevice = (account: Account, wanted: number): Device =>
  find(listDevices(account), ({ id }) => id === wanted, "device");

/** Members of groups as well. */
export const listDevices = ({ buildings }: Account): Device[] =>
  buildings.flatMap(({ devices }) => devices.flatMap((device) => [device, ...(device.members ?? [])]));
