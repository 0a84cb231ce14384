import { usePollingHold } from "orvela_mobile/flux_like/usePollingHold";
import { Frozen } from "ov-components/Frozen";
import { template } from "ov-components/Locales/template";
import { Slider, type SliderProps } from "ov-components/Slider";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { useState } from "react";
import type { ControlProps } from "./ControlProps";
import { operate } from "./operate";

interface LevelSliderProps extends Pick<SliderProps, "max" | "step" | "formatValue"> {
  control: ControlProps;
  min?: number;
  /** The device's level. If it is undefined, the slider shows the minimum. */
  level: number | undefined;
  /**
   * The spinner's text while the level is being sent. It may contain placeholders: "Setting '#{NAME}#' to #{LEVEL}#".
   */
  busyText: string;
  send: (level: number) => Promise<unknown>;
}

export const formatPercent = (level: number) => `${level}%`;

/** A slider for a level of a device, such as brightness or speed. The new level is sent when the finger is lifted. */
export function LevelSlider({ control, level, busyText, send, min = 0, ...range }: LevelSliderProps) {
  const [isDragged, setIsDragged] = useState(false);
  const latestLevel = useLatest(level);
  const polling = usePollingHold();

  function startDrag() {
    polling.take();
    setIsDragged(true);
  }

  function endDrag(newLevel: number) {
    setIsDragged(false);
    if (newLevel !== latestLevel.current) {
      const text = template(busyText, { level: newLevel });
      operate(control, text, () => send(newLevel));
    }
    // Ends the pause of polling that began with the drag. The request for the new level pauses polling itself.
    polling.release();
  }

  return (
    <Frozen isFrozen={isDragged}>
      <Slider
        {...range}
        aria-label={control.model.get("name")}
        min={min}
        value={level ?? min}
        style={styles.slider}
        onDragStart={startDrag}
        onDragEnd={endDrag}
      />
    </Frozen>
  );
}

const styles = prefixStyles({
  slider: { flex: "1 1 auto", margin: "1em 0.5em" },
});
