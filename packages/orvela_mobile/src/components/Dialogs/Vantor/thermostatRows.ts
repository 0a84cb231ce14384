/** The rows of the thermostat picker: what their boxes show and what a tap on them chooses. */
import type { Device } from "orvela_mobile/models/device";
import { DeviceSorter } from "orvela_mobile/models/device_sorter";
import type { Location } from "orvela_mobile/models/location";
import { Connection, Group, Schedule, Vantor } from "orvela_mobile/models/mixins/device_features";
import { putFirst } from "orvela_mobile/models/putFirst";

/** A thermostat, a group of them or a building. */
export interface Row {
  id: string;
  name: string;
  /** What the server knows a thermostat by when it is to take another one's change. */
  identifier?: string;
  /** The rows below a group or a building. */
  rows?: Row[];
  /** Asked anew at each tap, since thermostats come and go while the picker is open. */
  isAvailable(): boolean;
}

/** The ids of the chosen thermostats, in the order of choosing. */
export type Chosen = readonly string[];

export interface RowOptions {
  /** The thermostat whose change is passed on. It comes first. */
  targetId: string;
  /** A schedule also reaches thermostats that are offline for the moment. */
  isSavingSchedule: boolean;
}

/** The building that the user is in comes first, unless the target is in another one. */
export function listBuildings(
  buildings: Iterable<Location>,
  currentBuilding: Location | null | undefined,
  options: RowOptions,
): Row[] {
  const rows = putFirst([...buildings], (building) => building === currentBuilding).map((building) =>
    describeBuilding(building, options),
  );
  return putTargetFirst(rows, options);
}

export function readBox(row: Row, chosen: Chosen) {
  const thermostats = listThermostats(row);
  const isChosen = ({ id }: Row) => chosen.includes(id);
  const hasChosen = thermostats.some(isChosen);
  const checked = hasChosen && thermostats.every((each) => isChosen(each) || !each.isAvailable());
  return { checked, partial: hasChosen && !checked, disabled: listWithinReach(row).length === 0 };
}

/** Chooses all that the row stands for, or none of it when all is chosen already. */
export function toggle(row: Row, chosen: Chosen): Chosen {
  const ids = listWithinReach(row).map(({ id }) => id);
  const missing = ids.filter((id) => !chosen.includes(id));
  return missing.length > 0 ? [...chosen, ...missing] : chosen.filter((id) => !ids.includes(id));
}

/** Building by building, single thermostats before those of groups. */
export function listIdentifiers(buildings: readonly Row[], chosen: Chosen): string[] {
  const lists = buildings.flatMap(({ rows = [] }) => [
    rows.filter((row) => !row.rows),
    ...rows.flatMap((row) => (row.rows ? [listThermostats(row)] : [])),
  ]);
  const identifiers = lists.flatMap((thermostats) =>
    chosen.map((id) => thermostats.find((each) => each.id === id)?.identifier),
  );
  // A thermostat may belong to several groups.
  return [...new Set(identifiers.filter((identifier) => identifier !== undefined))];
}

const listThermostats = (row: Row): Row[] => row.rows?.flatMap(listThermostats) ?? [row];

function listWithinReach(row: Row): Row[] {
  if (!row.isAvailable()) return [];
  return row.rows?.flatMap(listWithinReach) ?? [row];
}

function describeBuilding(building: Location, options: RowOptions): Row {
  const devices = DeviceSorter.sort(building.get("devices"));
  return {
    id: String(building.get("id")),
    name: building.get("name") ?? "",
    rows: putTargetFirst(
      devices.flatMap((device) => describeDevice(device, options)),
      options,
    ),
    isAvailable: () => true,
  };
}

/** Nothing for devices that can't take a thermostat's change, such as locks. */
function describeDevice(device: Device, options: RowOptions): Row[] {
  const row = {
    id: String(device.get("id")),
    name: device.get("name") ?? "",
    isAvailable: () => isAvailable(device, options),
  };
  if (device.hasFeature(Group)) {
    const rows = DeviceSorter.sort(device.getGroupMembers()).flatMap((member) =>
      describeDevice(member, options),
    );
    return rows.length > 0 ? [{ ...row, rows }] : [];
  }
  const identifier = device.hasFeature(Vantor) ? device.get("device_identifier") : undefined;
  return identifier || row.id === options.targetId ? [{ ...row, identifier }] : [];
}

function isAvailable(device: Device, { isSavingSchedule }: RowOptions): boolean {
  const isConnected = device.hasFeature(Connection) ? device.get("is_connected") : undefined;
  // Most groups say nothing about their connection: then it is up to their members.
  if (isConnected ?? device.isGroup()) return true;
  return isSavingSchedule && device.hasFeature(Schedule) && device.get("scheduling_enabled") === true;
}

const putTargetFirst = (rows: Row[], { targetId }: RowOptions) =>
  putFirst(rows, (row) => listThermostats(row).some(({ id }) => id === targetId));
