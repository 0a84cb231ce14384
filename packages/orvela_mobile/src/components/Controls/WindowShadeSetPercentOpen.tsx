import type { WindowShadeSetPercentOpen as WindowShadeFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { WindowShade as texts } from "ov-components/Locales/sections/orvela_mobile/controls/WindowShade";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ControlProps } from "./ControlProps";
import { formatPercent, LevelSlider } from "./LevelSlider";
import { CommonControlWrapper } from "./wrappers/CommonControlWrapper";

/** A slider for how far a window shade is open. */
export function WindowShadeSetPercentOpen(props: ControlProps<DeviceWith<typeof WindowShadeFeature>>) {
  const { model, isDetailed } = props;
  const { settingTemplate } = useTexts(texts);
  return (
    <CommonControlWrapper isDetailed={isDetailed}>
      <LevelSlider
        control={props}
        level={model.get("percent_open")}
        max={100}
        formatValue={formatPercent}
        busyText={settingTemplate}
        send={model.setPercentOpen}
      />
    </CommonControlWrapper>
  );
}
