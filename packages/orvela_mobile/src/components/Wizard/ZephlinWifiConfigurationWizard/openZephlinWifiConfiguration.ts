import { goBackTo, history } from "orvela_mobile/history";
import type { ZephlinWifiConfiguration } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";

/** Opens the wizard from the settings of a device. At its end the user returns there. */
export function openZephlinWifiConfiguration(device: DeviceWith<typeof ZephlinWifiConfiguration>) {
  history.push("/app/zephlin/wifi-configuration-wizard", {
    fetchDeviceLastUpdateTime: () => device.fetchLastUpdateTime(),
    onWizardFinish: () => goBackTo("/app/devices/settings"),
  });
}
