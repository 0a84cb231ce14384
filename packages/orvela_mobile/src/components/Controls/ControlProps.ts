import type { Device } from "orvela_mobile/models/device";

/** Functions with which a control makes its tile or page show a spinner. Only pages show the spinner's text. */
export interface BusyCallbacks {
  showSpinner: (text?: string) => void;
  hideSpinner: () => void;
}

/** The props of every control of a device or automation. */
export interface ControlProps<Model = Device> extends BusyCallbacks {
  model: Model;
  /** Whether the control is on the device's page and not on a tile. */
  isDetailed: boolean;
}
