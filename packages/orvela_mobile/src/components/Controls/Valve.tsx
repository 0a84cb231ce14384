import type { Valve as ValveFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Valve as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Valve";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Opens and closes a valve. */
export function Valve(props: ControlProps<DeviceWith<typeof ValveFeature>>) {
  const { model, isDetailed } = props;
  const { open, close, openingTemplate, closingTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={model.isValveClosed() ? open : close}
        alert={model.isValveClosed()}
        disabled={!model.isValveOperable()}
        onTap={() =>
          operate(props, model.isValveClosed() ? openingTemplate : closingTemplate, model.operateValve)
        }
      />
    </CommonControlWrapper>
  );
}
