import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { refreshLocationAndReturnToDashboard } from "orvela_mobile/flux_like/action_handlers/location";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Unenroll } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getTexts } from "ov-components/Locales/getTexts";
import { DeviceAdvancedSettingItemList as texts } from "ov-components/Locales/sections/orvela_mobile/DeviceAdvancedSettingItemList";
import { template } from "ov-components/Locales/template";

/** Asks for confirmation, removes the device from its building and returns to the dashboard. */
export function askToUnenroll(device: DeviceWith<typeof Unenroll>) {
  const { removeConfirmationTemplate, unenrollingTemplate } = getTexts(texts);
  const words = { name: device.get("name") ?? "" };

  async function remove() {
    try {
      await device.unenroll();
    } catch {
      await device.fetch({ quiet: true, timeout: 5000 }).catch(() => {});
      // Stays on the page if the device still exists. If the device was removed although the request has failed,
      // continues as after a success.
      if (!device.isGone()) return;
    }
    await refreshLocationAndReturnToDashboard();
  }

  showConfirmationDialog({
    message: template(removeConfirmationTemplate, words),
    onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", remove, template(unenrollingTemplate, words)),
  });
}
