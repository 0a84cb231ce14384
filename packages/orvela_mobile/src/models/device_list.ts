import type { AsyncOptions } from "orvela_mobile/framework/collection";
import type { Device } from "./device";
import { sortRecords } from "./device_records";
import { DeviceSorter } from "./device_sorter";
import { LiveCollection } from "./live_collection";

/** How many devices are shown before the others are parsed when the app starts. They fill a phone's screen. */
const FIRST_DEVICES = 8;

const CLOCK = /"current_time":"[^"]*"/g;
const RUNNING_OVERRIDE = /"occupancy_override_enabled":(?!0|false|null)/;

/**
 * A list of devices in the order that the user has chosen. The class of the members is set by `DeviceCollection` or
 * passed to the constructor, since importing `Device` here would create an import cycle.
 */
export class DeviceList extends LiveCollection<Device> {
  /** The group whose members this list contains, or undefined for the devices of a building. */
  declare group?: Device;

  override parse(reply: unknown): Device[] {
    return DeviceSorter.sort(super.parse(reply));
  }

  override async _parseModelsAsync(reply: unknown, options: AsyncOptions): Promise<Device[]> {
    return DeviceSorter.sort(await super._parseModelsAsync(reply, options));
  }

  /** Parses only the first devices, so that they can be shown at the start before all others were parsed. */
  setFirst(list: Record<string, unknown>): void {
    this.set({ ...list, items: sortRecords(list.items).slice(0, FIRST_DEVICES) }, { parse: true });
  }

  protected override dropUnknown(device: Device): void {
    this.remove(device);
  }

  /**
   * Returns a text that changes if the record has to be parsed again. Leaves out a thermostat's current time, which
   * changes with each poll but is only needed while an occupancy override is running.
   */
  protected override describeReading(record: unknown): string {
    const text = super.describeReading(record);
    return RUNNING_OVERRIDE.test(text) ? text : text.replace(CLOCK, "");
  }
}
