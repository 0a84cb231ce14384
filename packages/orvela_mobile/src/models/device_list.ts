import type { AsyncOptions } from "orvela_mobile/framework/collection";
import type { Device } from "./device";
import { sortRecords } from "./device_records";
import { DeviceSorter } from "./device_sorter";
import { LiveCollection } from "./live_collection";

/** As many as the first screen of a phone shows. */
const FIRST_DEVICES = 8;

const CLOCK = /"current_time":"[^"]*"/g;
const RUNNING_OVERRIDE = /"occupancy_override_enabled":(?!0|false|null)/;

/**
 * Devices in the order that the person chose. `DeviceCollection` names the class of the members; groups, which
 * devices import, hand it in.
 */
export class DeviceList extends LiveCollection<Device> {
  /** The group whose members these are. */
  declare group?: Device;

  override parse(reply: unknown): Device[] {
    return DeviceSorter.sort(super.parse(reply));
  }

  override async _parseModelsAsync(reply: unknown, options: AsyncOptions): Promise<Device[]> {
    return DeviceSorter.sort(await super._parseModelsAsync(reply, options));
  }

  /** Reads only those that come first, so that a start can draw them before the others have been read. */
  setFirst(list: Record<string, unknown>): void {
    this.set({ ...list, items: sortRecords(list.items).slice(0, FIRST_DEVICES) }, { parse: true });
  }

  protected override dropUnknown(device: Device): void {
    this.remove(device);
  }

  /** Thermostats tell the time at each poll. That is news only while an override of their occupancy runs out by it. */
  protected override describeReading(record: unknown): string {
    const text = super.describeReading(record);
    return RUNNING_OVERRIDE.test(text) ? text : text.replace(CLOCK, "");
  }
}
