import type { LockLock, UnlockLock } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Lock as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Lock";
import { useTexts } from "ov-components/Locales/useTexts";
import { SlideToUnlock } from "ov-components/SlideToUnlock";
import type { ControlProps } from "./ControlProps";
import { operate } from "./operate";
import { usePendingValue } from "./usePendingValue";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

type LockDevice = DeviceWith<typeof LockLock> & DeviceWith<typeof UnlockLock>;

/**
 * A switch that locks and unlocks a door. Until the lock has confirmed the change, the text is "Locking" or
 * "Unlocking".
 */
export function LockAndUnlock(props: ControlProps<LockDevice>) {
  const { model, isDetailed } = props;
  const { locking, unlocking, lockingTemplate, unlockingTemplate } = useTexts(texts);
  const [willBeLocked, showUntilSettled] = usePendingValue<boolean>();
  const isLocked = model.get("isLocked");
  const movement = willBeLocked === undefined ? undefined : willBeLocked ? locking : unlocking;

  const turn = () =>
    operate(props, isLocked ? unlockingTemplate : lockingTemplate, () =>
      showUntilSettled(!isLocked, isLocked ? model.unlock() : model.lock()),
    );

  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <SlideToUnlock
        locked={willBeLocked ?? isLocked}
        lockedLabel={movement}
        unlockedLabel={movement}
        disabled={!isLocked && !model.get("isUnlocked")}
        onChange={turn}
      />
    </CommonControlWrapper>
  );
}
