import type { LockLock } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Lock as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Lock";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/**
 * A button that locks a door. It is shown for locks that the app can't unlock, and for locks whose state is unknown.
 */
export function LockLockButton(props: ControlProps<DeviceWith<typeof LockLock>>) {
  const { model, isDetailed } = props;
  const { lock, lockingTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <DeviceControlButton
        buttonLabel={lock}
        alert
        disabled={model.get("isLocked")}
        onTap={() => operate(props, lockingTemplate, model.lock)}
      />
    </CommonControlWrapper>
  );
}
