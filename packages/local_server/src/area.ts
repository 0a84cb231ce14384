/**
 * Registers the areas of the server. Each file in the folder `areas` holds the data, links and routes of one subject.
 */
import type { Account, Building } from "./account";
import type { Device } from "./devices/device";
import { type Links, mergeLinks } from "./links";

/** The kinds of records to which an area can add links, each with the data from which the links are created. */
interface LinkOwners {
  session: Account;
  account: Account;
  building: Building;
  /** The form that lists what the user can add to a building. Each choice is a "child-schema" link. */
  newDevice: Building;
  device: Device;
}

interface Area {
  /** Creates the initial data that this area adds to the account. */
  start?: () => Partial<Account>;
  startBuilding?: (building: Pick<Building, "devices">) => Partial<Building>;
  links?: { [Owner in keyof LinkOwners]?: (owner: LinkOwners[Owner]) => Links };
  /**
   * A line that `npm start` prints to tell developers what they can try, such as "Alerts: turning on the Stock Room
   * Alarm raises one".
   */
  hint?: (account: Account) => string;
}

const areas: Area[] = [];

export function defineArea(area: Area): void {
  areas.push(area);
}

export function createAccount(): Account {
  return Object.assign({} as Account, ...areas.map(({ start }) => start?.()));
}

/** Creates a building. The areas supply the initial values of all fields that `given` doesn't contain. */
export function createBuilding(
  given: Partial<Building> & Pick<Building, "id" | "name" | "postal_code" | "devices">,
): Building {
  return Object.assign({}, ...areas.map(({ startBuilding }) => startBuilding?.(given)), given);
}

export function linksOf<Owner extends keyof LinkOwners>(name: Owner, owner: LinkOwners[Owner]): Links {
  return mergeLinks(areas.map(({ links }) => links?.[name]?.(owner) ?? {}));
}

export const listHints = (account: Account): string[] => areas.flatMap(({ hint }) => hint?.(account) ?? []);
