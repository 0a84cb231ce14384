import { ColumnPageFrame } from "orvela_mobile/components/PageFrame/ColumnPageFrame";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { useColors } from "ov-components/ColorsProvider";
import { Divider } from "ov-components/ItemList";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Fragment } from "react";
import { DeviceOrderingItem } from "./DeviceOrderingItem";
import { LanguageItem } from "./LanguageItem";
import { LogOutItem } from "./LogOutItem";
import { RefreshDevicesItem } from "./RefreshDevicesItem";
import { ResetPinItem } from "./ResetPinItem";
import { SupportCodeItem } from "./SupportCodeItem";
import { UnlockMethodItem } from "./UnlockMethodItem";

interface LocalSettingsPageProps {
  /** Reloads all data and returns to the dashboard. */
  refreshLocation: () => Promise<unknown>;
}

/** The page with the app's settings on this phone. It can be opened offline. */
export function LocalSettingsPage({ refreshLocation }: LocalSettingsPageProps) {
  const { title } = useTexts(texts);
  const { TEXT } = useColors();
  useChanges(LocalSettings, "settings_changed");

  const items = [
    <RefreshDevicesItem key="refresh" refreshLocation={refreshLocation} />,
    <DeviceOrderingItem key="ordering" refreshLocation={refreshLocation} />,
    <LanguageItem key="language" />,
    PlatformInterface.isMobilePlatform() && <UnlockMethodItem key="unlock" />,
    LocalSettings.hasPin() && <ResetPinItem key="pin" />,
    <SupportCodeItem key="support" />,
    <LogOutItem key="log-out" />,
  ].filter((item) => item !== false);

  return (
    <ColumnPageFrame name="LocalSettingsPage" title={title}>
      <div style={{ color: TEXT }}>
        {items.map((item) => (
          <Fragment key={item.key}>
            {item}
            <Divider />
          </Fragment>
        ))}
      </div>
    </ColumnPageFrame>
  );
}
