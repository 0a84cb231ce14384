import { openWithVideos } from "orvela_mobile/components/Wizard/KV508Shared/wizardVideos";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { initialState } from "orvela_mobile/flux_like/store/initial_state";
import { goBackTo, history } from "orvela_mobile/history";
import type { KV508WifiConfiguration } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getTexts } from "ov-components/Locales/getTexts";
import { KV508WifiConfigurationWizard as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508WifiConfigurationWizard";

/** Opens the wizard from the settings of a thermostat, to which it returns. */
export function openKV508WifiConfiguration(device: DeviceWith<typeof KV508WifiConfiguration>) {
  // What an earlier run has found out counts no more.
  setValueAtPath("kv508WifiConfiguration", initialState.kv508WifiConfiguration);
  openWithVideos(getTexts(texts).preparing, (videos) =>
    history.push("/app/kv508/wifi-configuration-wizard", {
      ...videos,
      fetchDeviceLastUpdateTime: () => device.fetchLastUpdateTime(),
      onWizardFinish: () => goBackTo("/app/devices/settings"),
    }),
  );
}
