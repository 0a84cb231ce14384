import { SSID } from "orvela_mobile/api/kv508";
import { WifiInstructions } from "orvela_mobile/components/Wizard/WifiInstructions";
import { PlatformInterface } from "orvela_mobile/platform";
import { useColors } from "ov-components/ColorsProvider";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";

/** The step in which the phone is connected to the thermostat's access point. */
export function StepConnectTo508AdHoc() {
  return (
    <WifiInstructions
      introduction={texts.connectToAccessPoint}
      ios={[texts.chooseOnIOS]}
      android={[texts.openSettingsOnAndroid, texts.chooseOnAndroid, texts.returnOnAndroid]}
      windows={[texts.chooseOnWindows]}
      others={[texts.chooseAnywhere]}
      values={{ ssid: SSID, here: <SettingsLink /> }}
    />
  );
}

function SettingsLink() {
  const { here } = useTexts(texts);
  const { PRIMARY } = useColors();
  return (
    <NoStyleButton
      onTap={() => PlatformInterface.openWifiSettings()}
      style={{ color: PRIMARY, textDecoration: "underline" }}
    >
      {here}
    </NoStyleButton>
  );
}
