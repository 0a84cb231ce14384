import { history } from "orvela_mobile/history";
import type { Camera as CameraFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Camera as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Camera";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that opens the live video of a camera. */
export function Camera({ model, isDetailed }: ControlProps<DeviceWith<typeof CameraFeature>>) {
  const { showVideo } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={showVideo}
        disabled={!model.isConnected()}
        onTap={() => history.push("/app/video-feed", { model })}
      />
    </CommonControlWrapper>
  );
}
