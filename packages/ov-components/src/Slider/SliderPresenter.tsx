import { type ColorSet, useColors } from "ov-components/ColorsProvider";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { Ref } from "react";
import { Bar } from "./Bar";
import { Handle } from "./Handle";
import { SliderTooltip } from "./SliderTooltip";

interface SliderPresenterProps {
  /** The `ref` for the row with the slider's bars and handle. A press on this element moves the handle. */
  captureRef: Ref<HTMLDivElement>;
  ariaValues: { min: number; max: number; value: number };
  "aria-label"?: string;
  "aria-labelledby"?: string;
  isHeat?: boolean;
  isCool?: boolean;
  isBeingDragged: boolean;
  hasOffState: boolean;
  /** The handle's position from 0 to 1. */
  ratio: number;
  showValueAboveHandle: boolean;
  /** The slider's width in pixels, or undefined until it has been measured. */
  fullSliderWidth?: number;
  tooltipLabel: string;
  tooltipStyle?: StylesObject;
}

export function SliderPresenter(props: SliderPresenterProps) {
  const { ariaValues, isBeingDragged, hasOffState, ratio, showValueAboveHandle, fullSliderWidth } = props;
  const colors = useColors();
  const color = getColor(colors, props);
  const tooltipPlace = { ratio, sliderWidth: fullSliderWidth, label: props.tooltipLabel };

  return (
    <div
      data-component-name="SliderPresenter"
      ref={props.captureRef}
      style={{ ...styles.row, paddingTop: showValueAboveHandle ? 15 : 0 }}
    >
      <TouchArea beside="-11px" />
      <Bar color={color} size={ratio} />
      <Handle
        color={color}
        isMinimum={hasOffState && ratio === 0}
        role="slider"
        aria-label={props["aria-label"]}
        aria-labelledby={props["aria-labelledby"]}
        aria-valuenow={ariaValues.value}
        aria-valuetext={props.tooltipLabel}
        aria-valuemin={ariaValues.min}
        aria-valuemax={ariaValues.max}
        tooltip={
          <>
            <SliderTooltip
              {...tooltipPlace}
              isVisible={isBeingDragged}
              style={{
                ...styles.popUp,
                color: colors.HEADER_BACKGROUND,
                backgroundColor: color,
                ...props.tooltipStyle,
              }}
            />
            {showValueAboveHandle && (
              <SliderTooltip
                {...tooltipPlace}
                isPersistentValue
                isVisible={!isBeingDragged}
                style={{ ...styles.valueLabel, color: colors.LABEL }}
              />
            )}
          </>
        }
      />
      <Bar size={1 - ratio} />
    </div>
  );
}

function getColor(colors: ColorSet, { isHeat, isCool }: SliderPresenterProps) {
  if (isHeat) return colors.HEAT;
  return isCool ? colors.COOL : colors.PRIMARY;
}

const styles = prefixStyles({
  row: {
    position: "relative",
    display: "flex",
    alignItems: "center",
    userSelect: "none",
  },
  popUp: { fontSize: 16, lineHeight: "normal", padding: ".5em", textAlign: "center" },
  valueLabel: { fontSize: 10, lineHeight: 1.2 },
});
