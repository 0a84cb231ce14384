import { openKV508WifiConfiguration } from "orvela_mobile/components/Wizard/KV508WifiConfigurationWizard/openKV508WifiConfiguration";
import { openZephlinWifiConfiguration } from "orvela_mobile/components/Wizard/ZephlinWifiConfigurationWizard/openZephlinWifiConfiguration";
import { history, type RouteToLocationStateMappings } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import {
  AdvancedInfo,
  KV508WifiConfiguration,
  Unenroll,
  Vantor,
  ZephlinWifiConfiguration,
} from "orvela_mobile/models/mixins/device_features";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { DeviceAdvancedSettingItemList as texts } from "ov-components/Locales/sections/orvela_mobile/DeviceAdvancedSettingItemList";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { askToUnenroll } from "./askToUnenroll";

/** The paths of pages whose only argument is a device. */
type DevicePath = {
  [Path in keyof RouteToLocationStateMappings]: RouteToLocationStateMappings[Path] extends { device: Device }
    ? Path
    : never;
}[keyof RouteToLocationStateMappings];

/** Links to further settings pages of a device. */
export function DeviceAdvancedSettingItemList({ device }: { device: Device }) {
  const words = useTexts(texts);
  const openPage = (path: DevicePath) => () => history.push(path, { device });

  // Whether to link to the pages that only exist for commercial thermostats, such as that for passcodes.
  const isCommercialThermostat = device.hasFeature(Vantor);

  const items = [
    isCommercialThermostat && {
      id: "thermostatAlerts",
      label: words.alertsLabel,
      onTap: openPage("/app/devices/thermostat-alerts"),
    },
    device.hasFeature(AdvancedInfo) && {
      id: "AdvancedInfo",
      label: words.advancedLabel,
      onTap: openPage("/app/devices/advanced"),
    },
    isCommercialThermostat && {
      id: "AccessRestriction",
      label: words.accessLevelLabel,
      onTap: openPage("/app/devices/access-restriction"),
    },
    isCommercialThermostat && {
      id: "Pin Access",
      label: words.passcodeLabel,
      onTap: openPage("/app/devices/pin-access"),
    },
    device.hasFeature(KV508WifiConfiguration) && {
      id: "KV508WifiConfiguration",
      label: words.wifiLabel,
      onTap: () => openKV508WifiConfiguration(device),
    },
    device.hasFeature(ZephlinWifiConfiguration) && {
      id: "ZephlinWifiConfiguration",
      label: words.wifiLabel,
      onTap: () => openZephlinWifiConfiguration(device),
    },
    device.hasFeature(Unenroll) && {
      id: "Unenroll",
      label: template(words.removeDeviceLabelTemplate, { name: device.get("name") ?? "" }),
      onTap: () => askToUnenroll(device),
    },
  ].filter((item) => item !== false);

  return (
    <ItemList
      id="advanced-settings"
      showDividers
      style={{ fontSize: "0.85em" }}
      items={items.map((item) => ({ ...item, children: <IconDisclosureArrowRight /> }))}
    />
  );
}
