import { Divider, Item } from "ov-components/ItemList";
import { ColorPicker as texts } from "ov-components/Locales/sections/ov_components/ColorPicker";
import { useTexts } from "ov-components/Locales/useTexts";
import { Slider } from "ov-components/Slider";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useId } from "react";
import { calcPreviewColor, calcPreviewColorBulb, type LampColor } from "./utils";

/** The diameter of the colour preview, in em. */
const PREVIEW_SIZE = 7.5;
const SLIDER_MARGIN = 12;

const OFF: LampColor = { warm: 0, cool: 0, red: 0, green: 0, blue: 0 };
type Channel = keyof LampColor;

interface ColorPickerProps extends Partial<LampColor> {
  /** Whether the preview of the colour looks like a light bulb. */
  bulb?: boolean;
  showWarmCool?: boolean;
  showRGB?: boolean;
  /** Whether the preview is beside the sliders instead of above them. */
  isHorizontal?: boolean;
  onDragStart?: (value: number) => void;
  /** Called after each drag. If the drag was cancelled, `color` is the colour from before the drag. */
  onDragEnd?: (color: LampColor & { previewColor: string }) => void;
}

/** Sliders for the colour of a lamp: either warm or cool white, or red, green and blue. */
export function ColorPicker(props: ColorPickerProps) {
  const { bulb, showWarmCool, showRGB, isHorizontal, onDragStart, onDragEnd } = props;
  const [color, setColor] = useHeldValue(props, readChannels(props));
  const id = useId();
  const calcPreview = bulb ? calcPreviewColorBulb : calcPreviewColor;

  function endDrag(channel: Channel, value: number, isAborted = false) {
    const newColor = isAborted ? color : mix(color, channel, value);
    setColor(newColor);
    onDragEnd?.({ ...newColor, previewColor: calcPreview(newColor) });
  }

  const drawRow = (channel: Channel) => (
    <Item
      key={channel}
      id={channel}
      label={<ChannelName id={`${id}-${channel}`} channel={channel} />}
      style={{ flexWrap: "nowrap" }}
      childWrapperStyle={styles.slider}
    >
      <Slider
        min={0}
        max={255}
        value={color[channel]}
        aria-labelledby={`${id}-${channel}`}
        onDragStart={onDragStart}
        onDragEnd={(value, isAborted) => endDrag(channel, value, isAborted)}
        style={{ marginTop: SLIDER_MARGIN, marginBottom: SLIDER_MARGIN }}
      />
    </Item>
  );

  return (
    <div data-component-name="ColorPicker" style={{ position: "relative" }}>
      <div data-component-section="Preview" style={isHorizontal ? styles.previewAtLeft : styles.preview}>
        <div
          style={{
            ...styles.circle,
            backgroundColor: calcPreview(color),
            boxShadow: bulb ? "inset 0 0 2em #FFE" : undefined,
          }}
        />
      </div>
      <div
        data-component-section="Sliders"
        style={{ marginLeft: isHorizontal ? `${PREVIEW_SIZE + 1}em` : undefined }}
      >
        {showWarmCool && (["warm", "cool"] as const).map(drawRow)}
        {showWarmCool && showRGB && <Divider />}
        {showRGB && (["red", "green", "blue"] as const).map(drawRow)}
      </div>
    </div>
  );
}

function ChannelName({ id, channel }: { id: string; channel: Channel }) {
  const words = useTexts(texts);
  return (
    <div id={id} style={{ width: "4em" }}>
      {words[channel]}
    </div>
  );
}

function readChannels({ warm = 0, cool = 0, red = 0, green = 0, blue = 0 }: Partial<LampColor>): LampColor {
  return {
    warm: Math.round(warm),
    cool: Math.round(cool),
    red: Math.round(red),
    green: Math.round(green),
    blue: Math.round(blue),
  };
}

/**
 * Sets the brightness of a colour channel. Setting warm or cool white turns off all other channels; setting red,
 * green or blue turns off both kinds of white.
 */
function mix(color: LampColor, channel: Channel, value: number): LampColor {
  const isWhite = channel === "warm" || channel === "cool";
  return { ...(isWhite ? OFF : { ...color, warm: 0, cool: 0 }), [channel]: value };
}

const styles = prefixStyles({
  preview: { width: `${PREVIEW_SIZE + 1}em`, margin: "0 auto" },
  previewAtLeft: {
    position: "absolute",
    top: "50%",
    left: 0,
    width: `${PREVIEW_SIZE + 1}em`,
    marginTop: `${-PREVIEW_SIZE / 2}em`,
  },
  circle: {
    boxSizing: "border-box",
    width: `${PREVIEW_SIZE}em`,
    height: `${PREVIEW_SIZE}em`,
    margin: "0 auto",
    borderRadius: "50%",
    border: "solid lightgray 1px",
    filter: Theme.TRUE_COLORS,
  },
  slider: { flex: "1 1 100%", maxWidth: "none" },
});
