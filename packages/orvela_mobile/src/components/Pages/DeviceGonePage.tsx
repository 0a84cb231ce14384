import { PageFrame } from "orvela_mobile/components/PageFrame";
import { DeviceGonePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/DeviceGonePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

/** Takes the place of a device's page when somebody else has removed the device. */
export function DeviceGonePage({ name = "" }: { name?: string }) {
  const { deviceIsGone } = useTexts(texts);
  return (
    <PageFrame name="DeviceGonePage" title={name} buttons={null}>
      <p role="status" style={{ maxWidth: "25em", margin: "0 auto", padding: Theme.Padding.CONTENT }}>
        {deviceIsGone}
      </p>
    </PageFrame>
  );
}
