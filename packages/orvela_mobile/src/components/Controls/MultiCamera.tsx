import { history } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import { Camera, type Group } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Camera as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Camera";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that opens the live videos of a group of cameras. */
export function MultiCamera({ model, isDetailed }: ControlProps<DeviceWith<typeof Group>>) {
  const { showVideos } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={showVideos}
        disabled={![...model.getGroupMembers()].some(isConnectedCamera)}
        onTap={() => history.push("/app/multi-video-feed", { group: model })}
      />
    </CommonControlWrapper>
  );
}

const isConnectedCamera = (device: Device) => device.hasFeature(Camera) && device.isConnected();
