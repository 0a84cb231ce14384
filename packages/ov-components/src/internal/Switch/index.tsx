import { useColors } from "ov-components/ColorsProvider";
import { killScroll, reviveScroll } from "ov-components/ScrollableDiv";
import { useTappable } from "ov-components/Tappable";
import { TouchArea } from "ov-components/TouchArea";
import { claimSwipes } from "ov-components/utils/claimSwipes";
import { mix } from "ov-components/utils/colors";
import { createClickExpectation } from "ov-components/utils/createClickExpectation";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import {
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  type RefCallback,
  useEffect,
  useRef,
  useState,
} from "react";
import { useHandleDrag } from "./useHandleDrag";

export interface SwitchProps {
  checked: boolean;
  /** Called when the user switches. If the parent renders again without changing `checked`, the handle moves back. */
  onChange: (checked: boolean) => void;
  disabled?: boolean;
  offColor?: string;
  onColor?: string;
  offHandleColor?: string;
  onHandleColor?: string;
  /** The handle's diameter in pixels. `height` and `width` are the size of the track, also in pixels. */
  handleDiameter?: number;
  height?: number;
  width?: number;
  boxShadow?: string;
  activeBoxShadow?: string;
  id?: string;
  "aria-label"?: string;
  "aria-labelledby"?: string;
  /** Whether a tap switches. If false, only a key or a drag past the middle switches. */
  changeOnTap?: boolean;
  offBackgroundText?: ReactNode;
  onBackgroundText?: ReactNode;
}

/** A switch that is slid, tapped or operated by keyboard. */
export function Switch(props: SwitchProps) {
  const { checked, onChange, disabled = false, changeOnTap = true, height = 28, width = 56 } = props;
  const { boxShadow, activeBoxShadow = "0px 0px 2px 3px #33bbff" } = props;
  const colors = useColors();
  const diameter = props.handleDiameter || height - 2;
  const offPosition = Math.max(0, (height - diameter) / 2);
  const onPosition = Math.max(width - height, width - (height + diameter) / 2);
  const middle = (offPosition + onPosition) / 2;
  const home = checked ? onPosition : offPosition;

  const [hasOutline, setHasOutline] = useState(false);
  const [{ expectClick, isUnexpected }] = useState(createClickExpectation);
  function requestChange() {
    expectClick();
    onChange(!checked);
  }

  const { grip, handlers } = useHandleDrag({
    isDisabled: disabled,
    onPress: () => setHasOutline(true),
    onMove: (distance) => setPosition(Math.min(onPosition, Math.max(offPosition, home + distance))),
    onRelease() {
      setHasOutline(false);
      const isTap = changeOnTap && !isDragging;
      const isPastMiddle = checked ? position <= middle : position > middle;
      if (isTap || !isPastMiddle) setPosition(home);
      if (isTap || isPastMiddle) requestChange();
    },
    onCancel() {
      setHasOutline(false);
      setPosition(home);
    },
  });
  const isDragging = grip === "dragging";
  const [position, setPosition] = useHeldValue(props, home, isDragging);

  useEffect(() => {
    if (!isDragging) return;
    killScroll();
    return reviveScroll;
  }, [isDragging]);

  const canTapTrack = changeOnTap && !disabled;
  const root = useRef<HTMLDivElement>(null);
  // Accepts a tap on the track even if the finger is lifted from the handle, which may have moved under the finger.
  const { tapTargetRefHandler } = useTappable({
    onTap: requestChange,
    getLiftArea: () => root.current,
  });

  function handleKey(event: KeyboardEvent) {
    if ((event.key !== " " && event.key !== "Enter") || isDragging) return;
    event.preventDefault();
    if (!event.repeat) requestChange();
  }

  /** Handles the clicks of screen readers. Some screen readers also simulate a mouse press before the click. */
  function handleClick(event: MouseEvent) {
    if (event.detail > 0) return;
    // Hides the click from a tappable row around the switch, which would switch back.
    event.stopPropagation();
    if (isUnexpected(event.nativeEvent)) onChange(!checked);
  }

  const distance = onPosition - offPosition;
  // Avoids a division by 0, since the track has no length while the switch is hidden.
  const share = distance > 0 ? (position - offPosition) / distance : 0;
  const handleTop = Math.max(0, (height - diameter) / 2);
  const backgroundText = { ...styles.backgroundText, lineHeight: `${height}px` };

  return (
    <div
      ref={root}
      data-component-name="Switch"
      style={prefixStyles({ ...styles.root, borderRadius: height / 2, opacity: disabled ? 0.5 : 1 })}
    >
      <div
        data-component-section="background"
        // The handle tells screen readers the state. They would also read the label that has faded out.
        aria-hidden
        // Ignores taps on the track while a finger slides the handle. A second finger must not switch.
        ref={canTapTrack && !grip ? tapTargetRefHandler : undefined}
        style={prefixStyles({
          width,
          height,
          margin: Math.max(0, (diameter - height) / 2),
          borderRadius: height / 2,
          backgroundColor: mix(share, props.onColor || colors.PRIMARY, props.offColor || "#888"),
          cursor: canTapTrack ? "pointer" : "default",
          transition: isDragging ? "none" : "background 0.25s",
        })}
      >
        {canTapTrack && <TouchArea beside="-8px" />}
        {props.offBackgroundText && (
          <div
            data-component-section="off-background-text-wrapper"
            style={prefixStyles({
              ...backgroundText,
              paddingLeft: diameter,
              opacity: Math.max(0, 1 - 2 * share),
            })}
          >
            {props.offBackgroundText}
          </div>
        )}
        {props.onBackgroundText && (
          <div
            data-component-section="on-background-text-wrapper"
            style={prefixStyles({
              ...backgroundText,
              paddingRight: diameter,
              opacity: Math.max(0, 2 * share - 1),
            })}
          >
            {props.onBackgroundText}
          </div>
        )}
      </div>
      {/* biome-ignore lint/a11y/useSemanticElements: a native checkbox can't be dragged */}
      <div
        {...handlers}
        ref={claimSidewaysSwipes}
        data-component-section="handle"
        id={props.id}
        role="checkbox"
        aria-checked={checked}
        aria-disabled={disabled}
        aria-label={props["aria-label"]}
        aria-labelledby={props["aria-labelledby"]}
        tabIndex={disabled ? undefined : 0}
        onKeyDown={disabled ? undefined : handleKey}
        onClickCapture={disabled ? undefined : handleClick}
        onFocus={() => setHasOutline(true)}
        onBlur={() => setHasOutline(false)}
        style={prefixStyles({
          ...styles.handle,
          top: handleTop,
          width: diameter,
          height: diameter,
          transform: `translateX(${position}px)`,
          backgroundColor: mix(share, props.onHandleColor || "#fff", props.offHandleColor || "#fff"),
          boxShadow: hasOutline ? activeBoxShadow : boxShadow,
          cursor: disabled ? "default" : "pointer",
          transition: isDragging ? "none" : "background-color 0.25s, transform 0.25s, box-shadow 0.15s",
        })}
      />
    </div>
  );
}

/**
 * Keeps sideways swipes on the handle from scrolling the page. Defined outside of the component, so that React calls
 * this `ref` once and not after every render.
 */
const claimSidewaysSwipes: RefCallback<HTMLElement> = (handle: HTMLElement) => claimSwipes(handle);

const styles = prefixStyles({
  root: {
    position: "relative",
    display: "inline-block",
    transition: "opacity 0.25s",
    WebkitTapHighlightColor: "rgba(0, 0, 0, 0)",
    userSelect: "none",
  },
  // Centres the text in the part of the track that the handle doesn't cover.
  backgroundText: {
    position: "absolute",
    left: 0,
    boxSizing: "border-box",
    width: "100%",
    textAlign: "center",
    color: "white",
    fontSize: "0.8em",
    pointerEvents: "none",
  },
  handle: {
    position: "absolute",
    left: 0,
    borderRadius: "50%",
    outline: "none",
  },
});
