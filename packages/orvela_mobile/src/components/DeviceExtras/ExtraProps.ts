import type { Device } from "orvela_mobile/models/device";

/** What each extra section of a device's page gets. */
export interface ExtraProps {
  model: Device;
  /** Blocks the page while the extra works. */
  showSpinner: (message?: string) => void;
  hideSpinner: () => void;
}
