/** What the files in `areas` have in common: each one brings all that the service knows about its subject. */
import type { Account, Building } from "./account";
import type { Device } from "./devices/device";
import { type Links, mergeLinks } from "./links";

/** The records that areas add links to, each with what it is made from. */
interface LinkOwners {
  session: Account;
  account: Account;
  building: Building;
  /** The form behind "add a device": a "child-schema" link for each thing that can be added. */
  newDevice: Building;
  device: Device;
}

interface Area {
  /** Its part of a new account, and of each new building. */
  start?: () => Partial<Account>;
  startBuilding?: (building: Pick<Building, "devices">) => Partial<Building>;
  links?: { [Owner in keyof LinkOwners]?: (owner: LinkOwners[Owner]) => Links };
  /** A line for whoever tries it by hand: "Users: what to type, where to look". */
  hint?: (account: Account) => string;
}

const areas: Area[] = [];

export function defineArea(area: Area): void {
  areas.push(area);
}

export function createAccount(): Account {
  return Object.assign({} as Account, ...areas.map(({ start }) => start?.()));
}

/** What isn't given comes from the areas. */
export function createBuilding(
  given: Partial<Building> & Pick<Building, "id" | "name" | "postal_code" | "devices">,
): Building {
  return Object.assign({}, ...areas.map(({ startBuilding }) => startBuilding?.(given)), given);
}

export function linksOf<Owner extends keyof LinkOwners>(name: Owner, owner: LinkOwners[Owner]): Links {
  return mergeLinks(areas.map(({ links }) => links?.[name]?.(owner) ?? {}));
}

export const listHints = (account: Account): string[] => areas.flatMap(({ hint }) => hint?.(account) ?? []);
