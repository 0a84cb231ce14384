import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useLayoutEffect, useRef, useState } from "react";
import { HANDLE_SIZE } from "./Handle";

const TAIL_HEIGHT = 6;

interface SliderTooltipProps {
  /** Whether this is the permanent label above the handle, and not the tooltip that appears during a drag. */
  isPersistentValue?: boolean;
  isVisible: boolean;
  label: string;
  ratio: number;
  sliderWidth?: number;
  style?: StylesObject;
}

/** A label above the handle. It is rendered inside the handle and grows from its centre. */
export function SliderTooltip(props: SliderTooltipProps) {
  const { isPersistentValue = false, isVisible, label, ratio, sliderWidth, style } = props;
  const body = useRef<HTMLDivElement>(null);
  const [tooltipWidth, setTooltipWidth] = useState(30);
  useLayoutEffect(() => {
    if (body.current) setTooltipWidth(body.current.offsetWidth);
  });

  const spacing = isPersistentValue ? HANDLE_SIZE / 2 : HANDLE_SIZE / 2 + 8;
  const offset = clampTooltipOffset({ tooltipWidth, sliderWidth, ratio });

  return (
    <div
      data-component-name="SliderTooltip"
      style={prefixStyles({ ...styles.center, ...(isVisible ? styles.visible : styles.hidden) })}
    >
      <div
        ref={body}
        style={prefixStyles({
          ...styles.body,
          transform: `translate(calc(-50% + ${offset}px), calc(-98% - ${spacing}px))`,
          ...style,
        })}
      >
        {label}
      </div>
      {!isPersistentValue && (
        <div
          style={prefixStyles({
            ...styles.tail,
            borderTopColor: style?.backgroundColor,
            transform: `translate(-50%, -${spacing}px)`,
          })}
        />
      )}
    </div>
  );
}

interface TooltipPlace {
  tooltipWidth: number;
  sliderWidth?: number;
  ratio: number;
}

/**
 * Returns how many pixels to shift the tooltip from the handle's centre to keep it within the slider. The handle may
 * extend beyond both ends of the track, and this space belongs to the slider too.
 */
export function clampTooltipOffset({ tooltipWidth, sliderWidth = 0, ratio }: TooltipPlace): number {
  const center = sliderWidth * ratio + HANDLE_SIZE / 2;
  const beyondLeft = tooltipWidth / 2 - center;
  const beyondRight = center + tooltipWidth / 2 - (sliderWidth + HANDLE_SIZE);
  if (beyondRight > 0) return -beyondRight;
  return Math.max(0, beyondLeft);
}

const styles = prefixStyles({
  center: { position: "absolute", left: "50%", top: "50%", width: 0, pointerEvents: "none" },
  visible: { opacity: 1, transform: "scale(1)", transition: "all 200ms ease-out" },
  hidden: { opacity: 0, transform: "scale(0)", transition: "all 200ms ease-in" },
  body: { position: "absolute", display: "inline", zIndex: Theme.zIndexLayers.POPUP, whiteSpace: "pre" },
  tail: {
    position: "absolute",
    border: `${TAIL_HEIGHT}px solid transparent`,
    transformOrigin: "0 0",
    zIndex: Theme.zIndexLayers.POPUP,
  },
});
