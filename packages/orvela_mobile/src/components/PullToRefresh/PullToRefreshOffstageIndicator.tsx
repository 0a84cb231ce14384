import { DOMEventListener } from "orvela_mobile/components/DOMEventListener";
import { useColors } from "ov-components/ColorsProvider";
import { IconThinArrowDown } from "ov-components/Icons";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

interface PullToRefreshOffstageIndicatorProps {
  target: HTMLElement | null;
  disabled: boolean;
  activationThreshold: number;
  onActivate?: () => void;
}

/** An arrow above the content, which is visible when the content is overscrolled. */
export function PullToRefreshOffstageIndicator(props: PullToRefreshOffstageIndicatorProps) {
  const { target, disabled, activationThreshold, onActivate } = props;
  const { TITLE } = useColors();
  const [isFlipped, setIsFlipped] = useState(false);
  const isPulledFar = () => target !== null && target.scrollTop < -activationThreshold;

  function follow() {
    if (!disabled) setIsFlipped(isPulledFar());
  }

  function release() {
    if (disabled) return;
    if (isPulledFar()) onActivate?.();
    setIsFlipped(false);
  }

  return (
    <div data-component-name="PullToRefreshOffstageIndicator" style={{ ...styles.stage, color: TITLE }}>
      <IconThinArrowDown
        style={{
          ...styles.arrow,
          opacity: disabled ? 0 : 1,
          // Slightly more than 180 degrees, so that the arrow turns back in the opposite direction.
          transform: `rotate(${isFlipped ? 180.1 : 0}deg)`,
        }}
      />
      <DOMEventListener target={target} eventName="scroll" handler={follow} />
      <DOMEventListener target={target} eventName="touchend" handler={release} />
    </div>
  );
}

const styles = prefixStyles({
  stage: {
    marginTop: "-2em",
    lineHeight: "2em",
    fontSize: "1.5em",
    textAlign: "center",
    transform: "translate3d(0, 0, 0)",
  },
  arrow: { transition: "transform 0.3s, opacity 0.1s" },
});
