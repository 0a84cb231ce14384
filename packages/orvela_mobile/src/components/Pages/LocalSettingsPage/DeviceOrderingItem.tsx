import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { type DeviceSortOrder, LocalSettings } from "orvela_mobile/models/local_settings";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SettingSelectField } from "ov-components/SettingList";

export function DeviceOrderingItem({ refreshLocation }: { refreshLocation: () => Promise<unknown> }) {
  const { deviceOrderingLabel, devicesFirst, groupsFirst, byName } = useTexts(texts).DeviceOrderingItem;
  const options: { value: DeviceSortOrder; label: string }[] = [
    { value: "default", label: devicesFirst },
    { value: "groups-first", label: groupsFirst },
    { value: "name", label: byName },
  ];

  function changeOrder(order: DeviceSortOrder) {
    LocalSettings.setDeviceSortOrder(order);
    if (Store.isNetworkConnected !== false) Dispatch("RUN_PROMISE_WITH_SPINNER", refreshLocation);
  }

  return (
    <SettingSelectField
      id="device-ordering"
      label={deviceOrderingLabel}
      value={LocalSettings.getDeviceSortOrder()}
      options={options}
      isVantor
      onChange={(_, order) => changeOrder(order as DeviceSortOrder)}
    />
  );
}
