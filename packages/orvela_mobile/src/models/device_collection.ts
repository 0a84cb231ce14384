import { Device } from "./device";
import { DeviceList } from "./device_list";

/** The devices of a building, groups among them, but not the members of groups. */
export class DeviceCollection extends DeviceList {
  static override model = Device;
}
