import { useColors } from "ov-components/ColorsProvider";
import { NumericUpDownPicker } from "ov-components/NumericUpDownPicker";
import { findEnds } from "ov-components/NumericUpDownPicker/findEnds";
import { Slider } from "ov-components/Slider";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, useId } from "react";

export interface DumbPrecisionSliderProps {
  value: number;
  min: number;
  max: number;
  step?: number;
  unit?: string;
  label?: ReactNode;
  hasOffState?: boolean;
  /** Formats the value, including its unit. */
  formatter?: (value: number) => string;
  style?: StylesObject;
  valueStyle?: StylesObject;
  sliderStyle?: StylesObject;
  /** The style of the arrow in the button that increases the value. */
  upButtonStyle?: StylesObject;
  downButtonStyle?: StylesObject;
  isHeat?: boolean;
  isCool?: boolean;
  "aria-controls"?: string;
  onSliderChange?: (value: number) => void;
  onDragStart?: () => void;
  onDragEnd?: (value: number, isAborted?: true) => void;
  onUp?: () => void;
  onDown?: () => void;
}

/** A slider to choose a number roughly and two buttons to adjust it exactly. */
export function DumbPrecisionSlider(props: DumbPrecisionSliderProps) {
  const { value, min, max, step = 1, unit = "", label, formatter = (number) => `${number}${unit}` } = props;
  const { LABEL } = useColors();
  const labelId = useId();

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: screen readers stop here to read the whole control
    <div data-component-name="PrecisionSlider" tabIndex={0} style={props.style}>
      {label && (
        <div id={labelId} style={{ ...styles.label, color: LABEL }}>
          {label}
        </div>
      )}
      <div style={Theme.Styles.flexLayout}>
        <div style={{ ...styles.value, ...props.valueStyle }}>{formatter(value)}</div>
        <div style={{ ...styles.slider, ...props.sliderStyle }}>
          {min !== max && (
            <Slider
              min={min}
              max={max}
              step={step}
              value={value}
              hasOffState={props.hasOffState}
              isHeat={props.isHeat}
              isCool={props.isCool}
              aria-labelledby={label ? labelId : undefined}
              onChange={props.onSliderChange}
              onDragStart={props.onDragStart}
              onDragEnd={props.onDragEnd}
            />
          )}
        </div>
        <NumericUpDownPicker
          {...findEnds(value, step, min, max)}
          onUp={props.onUp}
          onDown={props.onDown}
          upButtonStyle={props.upButtonStyle}
          downButtonStyle={{ marginRight: "0.4em", ...props.downButtonStyle }}
          aria-controls={props["aria-controls"]}
        />
      </div>
    </div>
  );
}

const styles = prefixStyles({
  label: { fontSize: 16, userSelect: "none" },
  value: { fontSize: 35, userSelect: "none" },
  slider: { ...Theme.Styles.flexStretch, margin: "10px 15px" },
});
