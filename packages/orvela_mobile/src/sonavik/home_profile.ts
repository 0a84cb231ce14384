import type { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import { Group, Sensor } from "orvela_mobile/models/mixins/device_features";
import { Url } from "orvela_mobile/url";

interface ProfileEntry {
  name?: string;
  url?: string;
  type?: string;
  id?: number;
  sensors?: { type: string }[];
  zones?: ProfileEntry[];
}

type Named = { get(name: "name" | "id"): string | undefined };

/** The description of a home for the voice control of the native app, which needs the fields in this order. */
export class SonavikHomeProfile {
  readonly id: number;
  readonly name: string | undefined;
  readonly devices: ProfileEntry[];

  constructor(location: Location) {
    this.id = Url.getNumber(location.get("id") ?? "");
    this.name = location.get("name");
    this.devices = withoutRepetitions([
      ...[...location.get("devices")].flatMap(describeWithMembers),
      ...location.get("automations").map((automation) => describe(automation as Named, "automation")),
      ...location.get("modes").map((mode) => describe(mode as Named, "mode")),
    ]).filter(({ id }) => Number.isFinite(id));
  }

  noDevices(): boolean {
    return this.devices.length === 0;
  }

  isEqual(other: SonavikHomeProfile | undefined): boolean {
    return JSON.stringify(this) === JSON.stringify(other);
  }
}

/**
 * Describes a group by its members, and any other device by itself. A thermostat gets a single entry, which lists its
 * zones.
 */
function describeWithMembers(device: Device): ProfileEntry[] {
  const members = device.hasFeature(Group) ? device.getGroupMembers().map(describeDevice) : undefined;
  const entry = describeDevice(device);
  if (entry.type === "vvk_thermostat") return [{ ...entry, zones: members ?? [describeOnlyZone(device)] }];
  return [...(entry.type === "group" ? [] : [entry]), ...(members ?? [])];
}

function describeDevice(device: Device): ProfileEntry {
  const entry = describe(device as Named, device.get("type"));
  if (!device.hasFeature(Sensor)) return entry;
  const types = [device.get("sensor_type"), ...device.getSensorTypes()].map((type) =>
    toSnakeCase(type ?? ""),
  );
  return { ...entry, sensors: [...new Set(types)].filter(Boolean).map((type) => ({ type })) };
}

function describeOnlyZone(thermostat: Device): ProfileEntry {
  const zone = thermostat.get("zones")?.[0];
  return { name: thermostat.get("name"), type: "vvk_zone", url: zone?._links?.self?.href, id: zone?.id };
}

function describe(model: Named, type: string | undefined): ProfileEntry {
  const url = model.get("id");
  return { name: model.get("name"), url, type, id: Url.getNumber(url ?? "") };
}

function withoutRepetitions(entries: ProfileEntry[]): ProfileEntry[] {
  const byKey = new Map<string, ProfileEntry>();
  for (const entry of entries) {
    const key = `${entry.type}-${entry.id}`;
    if (!byKey.has(key)) byKey.set(key, entry);
  }
  return [...byKey.values()];
}

function toSnakeCase(text: string): string {
  return text
    .trim()
    .replace(/([a-z\d])([A-Z]+)/g, "$1_$2")
    .replace(/[-\s]+/g, "_")
    .toLowerCase();
}
