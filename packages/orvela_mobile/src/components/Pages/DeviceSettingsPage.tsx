import { DeviceAdvancedSettingItemList } from "orvela_mobile/components/DeviceAdvancedSettingItemList";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { SettingListView } from "orvela_mobile/components/SettingList/SettingListView";
import { ThermostatTitle } from "orvela_mobile/components/TopBar/ThermostatTitle";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import { DeviceSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/DeviceSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The settings of a device, with links to further settings pages. */
export function DeviceSettingsPage({ device }: { device: Device }) {
  const { settings } = useTexts(texts);
  useChanges(device, "change");
  return (
    <PageFrame
      name="DeviceSettingsPage"
      title={<ThermostatTitle>{settings}</ThermostatTitle>}
      buttons={null}
      hasDemoBanner
    >
      <div style={styles.column}>
        <SettingListView device={device} />
        <div style={{ margin: Theme.Padding.CONTENT }}>
          <DeviceAdvancedSettingItemList device={device} />
        </div>
      </div>
    </PageFrame>
  );
}

const styles = prefixStyles({
  column: { maxWidth: "35em", margin: "0 auto" },
});
