import { openWithVideos } from "orvela_mobile/components/Wizard/KV508Shared/wizardVideos";
import { goBackTo, history } from "orvela_mobile/history";
import type { KV508WifiConfiguration } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getTexts } from "ov-components/Locales/getTexts";
import { KV508WifiConfigurationWizard as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508WifiConfigurationWizard";

/** Opens the wizard that changes the Wi-Fi network of a thermostat. At its end the user returns to the settings. */
export function openKV508WifiConfiguration(device: DeviceWith<typeof KV508WifiConfiguration>) {
  openWithVideos(getTexts(texts).preparing, (videos) =>
    history.push("/app/kv508/wifi-configuration-wizard", {
      ...videos,
      fetchDeviceLastUpdateTime: () => device.fetchLastUpdateTime(),
      onWizardFinish: () => goBackTo("/app/devices/settings"),
    }),
  );
}
