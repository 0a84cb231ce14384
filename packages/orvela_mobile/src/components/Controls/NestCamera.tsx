import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import type { Streamable } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { PlatformInterface } from "orvela_mobile/platform";
import { safelyOpen } from "orvela_mobile/safelyOpen";
import { getTexts } from "ov-components/Locales/getTexts";
import { Camera as cameraTexts } from "ov-components/Locales/sections/orvela_mobile/controls/Camera";
import { NestCamera as texts } from "ov-components/Locales/sections/orvela_mobile/controls/NestCamera";
import { useTexts } from "ov-components/Locales/useTexts";
import { UserAgent } from "ov-components/UserAgent";
import { useEffect, useState } from "react";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that opens the video of a partner's camera in the partner's app or on the web. */
export function NestCamera({ model, isDetailed }: ControlProps<DeviceWith<typeof Streamable>>) {
  const { showVideo } = useTexts(cameraTexts);
  const hasApp = useHasPartnerApp();
  const address = hasApp === "not needed" ? model.get("streamWebUrl") : model.get("streamAppUrl");
  const isReady = hasApp === false || (hasApp !== undefined && Boolean(address));
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={showVideo}
        disabled={!model.isConnected() || !isReady}
        needsTrustedTap
        onTap={() => (hasApp && address ? safelyOpen(address) : askForApp())}
      />
    </CommonControlWrapper>
  );
}

/**
 * Checks in advance whether the partner's app is installed. Returns undefined until the result is known. Web views
 * only open another app synchronously during a tap, so a check after the tap would be too late.
 */
function useHasPartnerApp() {
  const [hasApp, setHasApp] = useState<boolean | "not needed" | undefined>(
    PlatformInterface.isMobilePlatform() ? undefined : "not needed",
  );
  useEffect(() => {
    if (!PlatformInterface.isMobilePlatform()) return;
    if (UserAgent.isWindows()) setHasApp(false);
    else PlatformInterface.hasAppInstalled("nest").then(setHasApp, () => setHasApp(false));
  }, []);
  return hasApp;
}

function askForApp() {
  const { notAvailable, notInstalled } = getTexts(texts);
  showAlertDialog({ message: UserAgent.isWindows() ? notAvailable : notInstalled });
}
