import { Device } from "./device";
import { DeviceList } from "./device_list";

/** The devices and groups of a building, without the members of groups. */
export class DeviceCollection extends DeviceList {
  static override model = Device;
}
