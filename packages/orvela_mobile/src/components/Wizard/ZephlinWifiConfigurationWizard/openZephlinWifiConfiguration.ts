import { goBackTo, history } from "orvela_mobile/history";
import type { ZephlinWifiConfiguration } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";

/** Opens the wizard that changes the Wi-Fi network of a device. At its end the user returns to the settings. */
export function openZephlinWifiConfiguration(device: DeviceWith<typeof ZephlinWifiConfiguration>) {
  history.push("/app/zephlin/wifi-configuration-wizard", {
    fetchDeviceLastUpdateTime: () => device.fetchLastUpdateTime(),
    onWizardFinish: () => goBackTo("/app/devices/settings"),
  });
}
