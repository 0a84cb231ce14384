import { usePollingHold } from "orvela_mobile/flux_like/usePollingHold";
import type { Speaker } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Frozen } from "ov-components/Frozen";
import { Speaker as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Speaker";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { Slider } from "ov-components/Slider";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useState } from "react";

interface VolumeSliderProps {
  model: DeviceWith<typeof Speaker>;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  style?: StylesObject;
}

/** A slider for the volume. The volume is also sent during the drag, so that the user hears the change. */
export function VolumeSlider({ model, onDragStart, onDragEnd, style }: VolumeSliderProps) {
  const { volume, volumeTemplate } = useTexts(texts);
  const [isDragged, setIsDragged] = useState(false);
  const polling = usePollingHold();

  function startDrag() {
    polling.take();
    setIsDragged(true);
    onDragStart?.();
  }

  function setVolume(newVolume: number) {
    if (newVolume !== model.get("volume")) model.setVolume(newVolume);
  }

  /**
   * Sends the final volume. If the user has scrolled the page instead of moving the slider, this is the volume from
   * before the gesture.
   */
  function endDrag(finalVolume: number) {
    setVolume(finalVolume);
    setIsDragged(false);
    polling.release();
    onDragEnd?.();
  }

  return (
    <Frozen isFrozen={isDragged}>
      <Slider
        aria-label={volume}
        min={0}
        max={100}
        value={model.get("volume") ?? 0}
        formatValue={(value) => template(volumeTemplate, { volume: value })}
        style={style}
        onDragStart={startDrag}
        onChange={setVolume}
        onDragEnd={endDrag}
      />
    </Frozen>
  );
}
