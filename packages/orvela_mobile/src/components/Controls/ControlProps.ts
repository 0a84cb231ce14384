import type { Device } from "orvela_mobile/models/device";

/** How a control tells the tile or page around it that it works. Only pages show the text. */
export interface BusyCallbacks {
  showSpinner: (text?: string) => void;
  hideSpinner: () => void;
}

/** What each control of a device or automation is given. */
export interface ControlProps<Model = Device> extends BusyCallbacks {
  model: Model;
  /** On a page of its own instead of a tile. */
  isDetailed: boolean;
}
