import { DOMEventListener } from "orvela_mobile/components/DOMEventListener";
import { useColors } from "ov-components/ColorsProvider";
import { PullToRefresh as texts } from "ov-components/Locales/sections/orvela_mobile/PullToRefresh";
import { useTexts } from "ov-components/Locales/useTexts";
import { dropPresses } from "ov-components/utils/followPress";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useRef, useState } from "react";

interface PullToRefreshLabelBarProps {
  target: HTMLElement | null;
  disabled: boolean;
  dragThreshold: number;
  activationThreshold: number;
  onActivate?: () => void;
}

/** A bar that covers the top of the content while the user pulls the content down. */
export function PullToRefreshLabelBar(props: PullToRefreshLabelBarProps) {
  const { target, disabled, dragThreshold, activationThreshold, onActivate } = props;
  const { IMPORTANT, PRIMARY_TEXT } = useColors();
  const words = useTexts(texts);
  /** How far the content is pulled down, from 0 to 1. If the user releases it at 1, the content is refreshed. */
  const [amountPulled, setAmountPulled] = useState(0);
  const pull = useRef({ isDragging: false, isArmed: false, startY: undefined as number | undefined });

  function start() {
    if (!disabled) pull.current.isDragging = true;
  }

  function showPull(amount: number) {
    pull.current.isArmed = amount === 1;
    setAmountPulled(amount);
  }

  function follow({ touches: [finger] }: TouchEvent) {
    if (disabled || !pull.current.isDragging || !target || target.scrollTop > 0) return;
    // Measures the pull from where the finger was when the content reached its top.
    pull.current.startY ??= finger.pageY;
    const distance = finger.pageY - pull.current.startY;
    // Cancels the press of the touched element, even if the finger returns to it.
    if (distance > dragThreshold) dropPresses();
    showPull(Math.min(Math.max((distance - dragThreshold) / activationThreshold, 0), 1));
  }

  function endAtScroll() {
    const isAtTop = (target?.scrollTop ?? 0) <= 0;
    if (isAtTop || pull.current.startY === undefined) return;
    pull.current.startY = undefined;
    showPull(0);
  }

  function reset() {
    pull.current = { isDragging: false, isArmed: false, startY: undefined };
    setAmountPulled(0);
  }

  function release() {
    const { isArmed } = pull.current;
    reset();
    if (isArmed && !disabled && target && target.scrollTop <= 0) onActivate?.();
  }

  return (
    <div
      data-component-name="PullToRefreshLabelBar"
      // Hidden from screen readers, since the text always exists but is only visible during a pull.
      aria-hidden
      style={{
        ...styles.bar,
        backgroundColor: IMPORTANT,
        color: PRIMARY_TEXT,
        opacity: disabled ? 0 : amountPulled,
      }}
    >
      {amountPulled === 1 ? words.release : words.pull}
      <DOMEventListener target={target} eventName="touchstart" handler={start} />
      <DOMEventListener target={target} eventName="touchmove" handler={follow} />
      <DOMEventListener target={target} eventName="scroll" handler={endAtScroll} />
      <DOMEventListener target={target} eventName="touchend" handler={release} />
      <DOMEventListener target={target} eventName="touchcancel" handler={reset} />
    </div>
  );
}

const styles = prefixStyles({
  bar: {
    position: "absolute",
    width: "100%",
    zIndex: 1,
    padding: "0.5em",
    boxSizing: "border-box",
    textAlign: "center",
    textTransform: "uppercase",
    fontSize: "0.8em",
    pointerEvents: "none",
  },
});
