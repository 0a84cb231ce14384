import type { Fan as FanFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Fan as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Fan";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { LevelSlider } from "./LevelSlider";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

const FULL_SPEED = 99;

/** A slider for the speed of a fan. */
export function Fan(props: ControlProps<DeviceWith<typeof FanFeature>>) {
  const { model, isDetailed } = props;
  const { settingSpeedTemplate, off, low, medium, high } = useTexts(texts);
  const words: Record<string, string> = { Off: off, Low: low, Medium: medium, High: high };
  const increment = model.get("fan_speed_increment") || 1;

  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <LevelSlider
        control={props}
        level={model.get("fan_speed")}
        max={FULL_SPEED}
        step={FULL_SPEED % increment === 0 ? increment : 1}
        formatValue={(speed) => words[model.getFanSpeedLabel(speed)]}
        busyText={settingSpeedTemplate}
        send={model.setFanSpeed}
      />
    </CommonControlWrapper>
  );
}
