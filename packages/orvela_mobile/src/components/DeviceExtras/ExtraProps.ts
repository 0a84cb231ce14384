import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";

/** What each extra section of a device's page gets. */
export interface ExtraProps<Model = Device> extends BusyCallbacks {
  model: Model;
}
