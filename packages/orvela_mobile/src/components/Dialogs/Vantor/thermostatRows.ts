/** The rows of the thermostat picker, and functions for their selection. */
import type { Device } from "orvela_mobile/models/device";
import { DeviceSorter } from "orvela_mobile/models/device_sorter";
import type { Location } from "orvela_mobile/models/location";
import { Connection, Group, Schedule, Vantor } from "orvela_mobile/models/mixins/device_features";
import { putFirst } from "orvela_mobile/models/putFirst";

/** A row for a thermostat, a group or a building. */
export interface Row {
  id: string;
  name: string;
  /** The identifier of the thermostat in requests that change several thermostats. */
  identifier?: string;
  /** The nested rows of a group or building. */
  rows?: Row[];
  /**
   * Whether the row can be selected. The result may change while the picker is open, if thermostats go online or
   * offline.
   */
  isAvailable(): boolean;
}

/** The ids of the selected thermostats, in the order of their selection. */
export type Chosen = readonly string[];

export interface RowOptions {
  /** The `id` of the thermostat that was changed. It is listed first. */
  targetId: string;
  /** Whether a schedule is being applied, which is also possible for thermostats that are offline. */
  isSavingSchedule: boolean;
}

/** Creates the rows of all buildings. The building of the changed thermostat comes first, then the current building. */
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

/** Selects all thermostats of a row, or deselects them if all are selected. */
export function toggle(row: Row, chosen: Chosen): Chosen {
  const ids = listWithinReach(row).map(({ id }) => id);
  const missing = ids.filter((id) => !chosen.includes(id));
  return missing.length > 0 ? [...chosen, ...missing] : chosen.filter((id) => !ids.includes(id));
}

/**
 * The identifiers of the selected thermostats, sorted by building. Single thermostats come before members of groups.
 */
export function listIdentifiers(buildings: readonly Row[], chosen: Chosen): string[] {
  const lists = buildings.flatMap(({ rows = [] }) => [
    rows.filter((row) => !row.rows),
    ...rows.flatMap((row) => (row.rows ? [listThermostats(row)] : [])),
  ]);
  const identifiers = lists.flatMap((thermostats) =>
    chosen.map((id) => thermostats.find((each) => each.id === id)?.identifier),
  );
  // Removes duplicates, since a thermostat may belong to several groups.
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

/**
 * Creates the row of a thermostat, or of a group that contains thermostats. Returns an empty list for other devices.
 */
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
  // Groups without their own connection status count as available; their members are checked separately.
  if (isConnected ?? device.isGroup()) return true;
  return isSavingSchedule && device.hasFeature(Schedule) && device.get("scheduling_enabled") === true;
}

const putTargetFirst = (rows: Row[], { targetId }: RowOptions) =>
  putFirst(rows, (row) => listThermostats(row).some(({ id }) => id === targetId));
