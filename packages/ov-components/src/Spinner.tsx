import { useColors } from "ov-components/ColorsProvider";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { UserAgent } from "ov-components/UserAgent";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useEffect, useState } from "react";

const ID = "ov-components_Spinner";
/** The duration of one turn in milliseconds. */
const PERIOD = 1400;
/** For a line of 3 px, `strokeWidth` is this number divided by the spinner's diameter. The drawing is 66 units wide. */
const STROKE_WIDTH_RATIO = 3 * 66;

const sheet = `
  @keyframes ${ID}-rotate {
    0% { transform: rotate(0deg); }
    100% { transform: rotate(270deg); }
  }
  @keyframes ${ID}-edge-rotate {
    0% { transform: rotate(0deg); }
    100% { transform: rotate(360deg); }
  }
  @keyframes ${ID}-dash {
    0% { stroke-dashoffset: 187; }
    50% { stroke-dashoffset: 46.75; transform: rotate(135deg); }
    100% { stroke-dashoffset: 187; transform: rotate(450deg); }
  }`;

const growingArc = {
  drawing: { animation: `${ID}-rotate ${PERIOD}ms linear infinite` },
  circle: {
    strokeDasharray: 187,
    strokeDashoffset: 0,
    // Turns the circle around the centre of the drawing. By default an SVG element turns around a corner.
    transformOrigin: "33px 33px",
    animation: `${ID}-dash ${PERIOD}ms ease-in-out infinite`,
  },
} satisfies Record<string, StylesObject>;

/**
 * An arc of constant length in a drawing that turns, for the web views of Windows: they can't animate
 * `stroke-dashoffset`.
 */
const stillArc = {
  drawing: { animation: `${ID}-edge-rotate ${PERIOD}ms linear infinite` },
  circle: { strokeDasharray: 90, strokeDashoffset: 0 },
} satisfies Record<string, StylesObject>;

const isEdgeEngine =
  UserAgent.hasString("windows") && (UserAgent.hasString("edge") || UserAgent.hasString("trident"));
const arc = isEdgeEngine ? stillArc : growingArc;

interface SpinnerProps {
  /** The diameter in pixels. */
  diameter?: number;
  color?: string;
  /** The line width in units of the drawing, which is 66 units wide. By default the line is 3 px wide. */
  strokeWidth?: number | null;
}

/** All spinners share one clock, so that a new spinner continues the motion of the spinner that it replaces. */
const clock = { start: 0, spinners: 0, lastSeen: Number.NEGATIVE_INFINITY };

function useAnimationDelay() {
  const [delay] = useState(() => {
    const now = performance.now();
    const followsAnother = clock.spinners > 0 || now - clock.lastSeen < 100;
    // Starts the first spinner in the middle of a turn, since the arc isn't visible at the start of a turn.
    if (!followsAnother) clock.start = now - PERIOD / 2;
    return `${-((now - clock.start) % PERIOD)}ms`;
  });
  useEffect(() => {
    clock.spinners += 1;
    return () => {
      clock.spinners -= 1;
      clock.lastSeen = performance.now();
    };
  }, []);
  return delay;
}

export function Spinner({ diameter = 128, color, strokeWidth }: SpinnerProps) {
  const colors = useColors();
  const animationDelay = useAnimationDelay();

  return (
    <div data-component-name="Spinner" style={{ display: "inline-block", width: diameter, height: diameter }}>
      <GlobalStyleSheet id={ID} sheet={sheet} />
      <svg
        aria-hidden
        viewBox="0 0 66 66"
        width="100%"
        height="100%"
        style={{ ...arc.drawing, animationDelay }}
      >
        <circle
          cx={33}
          cy={33}
          r={28}
          fill="none"
          strokeLinecap="round"
          stroke={color ?? colors.PRIMARY}
          strokeWidth={strokeWidth ?? STROKE_WIDTH_RATIO / diameter}
          style={{ ...arc.circle, animationDelay }}
        />
      </svg>
    </div>
  );
}
