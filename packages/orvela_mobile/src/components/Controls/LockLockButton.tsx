import type { LockLock } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Lock as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Lock";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { DeviceControlButton } from "./DeviceControlButton";
import { operate } from "./operate";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Locks a door that can't be unlocked from here, or that doesn't know whether it is locked. */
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
