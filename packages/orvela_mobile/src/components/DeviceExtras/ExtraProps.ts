import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";

/** The props of the additional sections on a device's page. */
export interface ExtraProps<Model = Device> extends BusyCallbacks {
  model: Model;
}
