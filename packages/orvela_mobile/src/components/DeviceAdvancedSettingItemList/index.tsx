import { hasPage } from "orvela_mobile/components/Routing/hasPage";
import { history, type RouteToLocationStateMappings } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import { AdvancedInfo, Unenroll } from "orvela_mobile/models/mixins/device_features";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { DeviceAdvancedSettingItemList as texts } from "ov-components/Locales/sections/orvela_mobile/DeviceAdvancedSettingItemList";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { askToUnenroll } from "./askToUnenroll";

/** Pages that are opened with a device. */
type DevicePath = {
  [Path in keyof RouteToLocationStateMappings]: RouteToLocationStateMappings[Path] extends { device: Device }
    ? Path
    : never;
}[keyof RouteToLocationStateMappings];

/** What else can be set up for a device, on pages of its own. */
export function DeviceAdvancedSettingItemList({ device }: { device: Device }) {
  const words = useTexts(texts);
  const pageItem = (id: string, label: string, path: DevicePath) =>
    hasPage(path) ? [{ id, label, onTap: () => history.push(path, { device }) }] : [];

  const items = [
    ...pageItem("thermostatAlerts", words.alertsLabel, "/app/devices/thermostat-alerts"),
    ...(device.hasFeature(AdvancedInfo)
      ? pageItem("AdvancedInfo", words.advancedLabel, "/app/devices/advanced")
      : []),
    ...pageItem("AccessRestriction", words.accessLevelLabel, "/app/devices/access-restriction"),
    ...pageItem("Pin Access", words.passcodeLabel, "/app/devices/pin-access"),
    ...(device.hasFeature(Unenroll)
      ? [
          {
            id: "Unenroll",
            label: template(words.removeDeviceLabelTemplate, { name: device.get("name") ?? "" }),
            onTap: () => askToUnenroll(device),
          },
        ]
      : []),
  ];
  return (
    <ItemList
      id="advanced-settings"
      showDividers
      style={{ fontSize: "0.85em" }}
      items={items.map((item) => ({ ...item, children: <IconDisclosureArrowRight /> }))}
    />
  );
}
