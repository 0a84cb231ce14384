import type { Dimmer as DimmerFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Dimmer as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Dimmer";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { formatPercent, LevelSlider } from "./LevelSlider";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A slider for the brightness of a light. */
export function Dimmer(props: ControlProps<DeviceWith<typeof DimmerFeature>>) {
  const { model, isDetailed } = props;
  const { settingLevelTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <LevelSlider
        control={props}
        level={model.get("dimmer_level")}
        max={99}
        formatValue={formatPercent}
        busyText={settingLevelTemplate}
        send={model.setDimmerLevel}
      />
    </CommonControlWrapper>
  );
}
