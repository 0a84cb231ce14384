import type { Barrier as BarrierFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Barrier as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Barrier";
import { useTexts } from "ov-components/Locales/useTexts";
import { SlideToUnlock } from "ov-components/SlideToUnlock";
import type { ControlProps } from "./ControlProps";
import { operate } from "./operate";
import { usePendingValue } from "./usePendingValue";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** Opens and closes a garage door or a gate. */
export function Barrier(props: ControlProps<DeviceWith<typeof BarrierFeature>>) {
  const { model, isDetailed } = props;
  const { open, closed, opening, closing, openingTemplate, closingTemplate } = useTexts(texts);
  const [willBeClosed, showUntilSettled] = usePendingValue<boolean>();
  const isMoving = willBeClosed !== undefined;
  const movement = willBeClosed ? closing : opening;
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <SlideToUnlock
        locked={willBeClosed ?? model.isBarrierClosed()}
        lockedLabel={isMoving ? movement : closed}
        unlockedLabel={isMoving ? movement : open}
        disabled={!model.isBarrierOperable()}
        onChange={(isClosed) =>
          operate(props, isClosed ? closingTemplate : openingTemplate, () =>
            showUntilSettled(isClosed, model.operateBarrier()),
          )
        }
      />
    </CommonControlWrapper>
  );
}
