import { PlatformInterface } from "orvela_mobile/platform";
import { AndroidPlatform } from "orvela_mobile/platforms/android";
import { IOSPlatform } from "orvela_mobile/platforms/ios";
import { Win10Platform } from "orvela_mobile/platforms/win10";
import { WifiSettings } from "ov-components/Locales/sections/orvela_mobile/Wizard/WifiSteps";
import type { Text } from "ov-components/Locales/Text";
import { FilledText, TextStep, type TextValues } from "./TextStep";

interface WifiInstructionsProps {
  introduction: Text;
  /** The instructions for iOS. The props below contain those for other systems. */
  ios: readonly Text[];
  android: readonly Text[];
  windows: readonly Text[];
  others: readonly Text[];
  values: TextValues;
}

/**
 * Instructions for connecting the phone to the device's access point. Users have to do this in the phone's settings.
 */
export function WifiInstructions({ introduction, values, ...choices }: WifiInstructionsProps) {
  return (
    <TextStep texts={[introduction]} values={values}>
      <ol style={{ listStyle: "decimal", paddingLeft: "1.5em" }}>
        {[...listSteps(choices), WifiSettings.returnWhenConnected].map((text) => (
          <li key={text.en_us} style={{ padding: "0.25em 0" }}>
            <FilledText text={text} values={values} />
          </li>
        ))}
      </ol>
    </TextStep>
  );
}

type Choices = Omit<WifiInstructionsProps, "introduction" | "values">;

function listSteps({ ios, android, windows, others }: Choices): readonly Text[] {
  const { tapHomeOnIOS, selectWifiOnIOS } = WifiSettings;
  if (PlatformInterface instanceof IOSPlatform) return [tapHomeOnIOS, selectWifiOnIOS, ...ios];
  if (PlatformInterface instanceof AndroidPlatform) return android;
  if (!(PlatformInterface instanceof Win10Platform) || !PlatformInterface.isMobilePlatform()) return others;
  return [
    WifiSettings.tapWindowsButton,
    WifiSettings.selectAllApps,
    WifiSettings.launchSettingsOnWindows,
    WifiSettings.selectNetworkOnWindows,
    WifiSettings.selectWifiOnWindows,
    ...windows,
  ];
}
