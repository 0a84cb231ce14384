import type { ActivateLock } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Lock as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Lock";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A button that activates a lock, which can then be opened at the door. */
export function ActivateLockButton(props: ControlProps<DeviceWith<typeof ActivateLock>>) {
  const { model, isDetailed } = props;
  const { activate, activatingTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={activate}
        disabled={!model.get("isActivatable")}
        onTap={() => operate(props, activatingTemplate, model.activate)}
      />
    </CommonControlWrapper>
  );
}
