import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import type { AdvancedInfo } from "orvela_mobile/models/mixins/device_features";
import type { AdvancedInfoItem } from "orvela_mobile/models/mixins/device_features/advanced_info";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";

/**
 * Asks the device for an item of its technical data. The request continues if the user leaves the page. The result is
 * stored in the device's attributes, so that the page shows it when it is opened again.
 */
export function askForInfo(device: DeviceWith<typeof AdvancedInfo>, item: AdvancedInfoItem) {
  const { label = "", warning_message, alert_result } = item;

  const tell = (message = "") => {
    if (device.getAdvancedInfoDisplayed()) showAlertDialog({ message });
  };

  async function load() {
    if (!device.getAdvancedInfoDisplayed()) return;
    device.setAdvancedInfoLoadedValue(label, "");
    try {
      const answer = await device.makeAdvancedInfoRequest(item);
      if (alert_result) tell(answer);
      else if (answer) device.setAdvancedInfoLoadedValue(label, answer);
      else device.unsetAdvancedInfoLoadedValue(label);
    } catch (failure) {
      device.unsetAdvancedInfoLoadedValue(label);
      tell((failure as Error).message);
    }
  }

  if (warning_message) showConfirmationDialog({ message: warning_message, onConfirm: load });
  else load();
}
