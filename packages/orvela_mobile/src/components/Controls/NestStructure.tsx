import type { Occupancy } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { NestStructure as texts } from "ov-components/Locales/sections/orvela_mobile/controls/NestStructure";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that tells a partner's devices whether somebody is at home. */
export function NestStructure(props: ControlProps<DeviceWith<typeof Occupancy>>) {
  const { model, isDetailed } = props;
  const { setHome, setAway, settingHomeTemplate, settingAwayTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={model.isHome() ? setAway : setHome}
        onTap={() =>
          operate(props, model.isHome() ? settingAwayTemplate : settingHomeTemplate, model.toggleOccupancy)
        }
      />
    </CommonControlWrapper>
  );
}
