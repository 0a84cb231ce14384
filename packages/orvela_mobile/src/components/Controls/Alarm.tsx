import type { Alarm as AlarmFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Switch as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Switch";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Turns a siren on and off. */
export function Alarm(props: ControlProps<DeviceWith<typeof AlarmFeature>>) {
  const { model, isDetailed } = props;
  const { turnOn, turnOff, turningOnTemplate, turningOffTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={model.isOn() ? turnOff : turnOn}
        onTap={() => operate(props, model.isOn() ? turningOffTemplate : turningOnTemplate, model.toggleAlarm)}
      />
    </CommonControlWrapper>
  );
}
