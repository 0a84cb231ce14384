import { ColorPicker } from "ov-components/ColorPicker";
import type { LampColor } from "ov-components/ColorPicker/utils";
import { Section } from "ov-components/Section";

interface ColorPickerFieldProps extends Partial<LampColor> {
  label?: string;
  /** The channels that the lamp has. */
  ranges?: (keyof LampColor)[];
  bulb?: boolean;
  onChange?: (color: LampColor) => void;
}

export function ColorPickerField(props: ColorPickerFieldProps) {
  const { label, ranges = [], bulb, warm, cool, red, green, blue, onChange } = props;
  const hasAny = (...channels: (keyof LampColor)[]) => channels.some((channel) => ranges.includes(channel));

  return (
    <Section label={label}>
      <ColorPicker
        warm={warm}
        cool={cool}
        red={red}
        green={green}
        blue={blue}
        bulb={bulb}
        showWarmCool={hasAny("warm", "cool")}
        showRGB={hasAny("red", "green", "blue")}
        onDragEnd={onChange}
      />
    </Section>
  );
}
