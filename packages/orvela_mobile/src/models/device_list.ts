import type { Device } from "./device";
import { DeviceSorter } from "./device_sorter";
import { LiveCollection } from "./live_collection";

/**
 * Devices in the order that the person chose. `DeviceCollection` names the class of the members; groups, which
 * devices import, hand it in.
 */
export class DeviceList extends LiveCollection<Device> {
  override parse(reply: unknown): Device[] {
    return DeviceSorter.sort(super.parse(reply));
  }

  override async _parseModelsAsync(reply: unknown, options: { asyncParseDelay: number }): Promise<Device[]> {
    return DeviceSorter.sort(await super._parseModelsAsync(reply, options));
  }
}
