import { RenderEvery } from "ov-components/RenderEvery";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useEffect, useRef } from "react";

interface MinutesAndSecondsUntilProps {
  /** The end of the countdown, in milliseconds since 1970. */
  when: number;
  /** Called once, when the time is up. */
  onDone?: () => void;
  style?: StylesObject;
}

/** A countdown that shows the remaining minutes and seconds, such as 4:07. */
export function MinutesAndSecondsUntil(props: MinutesAndSecondsUntilProps) {
  return <RenderEvery milliseconds={1000}>{() => <TimeLeft {...props} />}</RenderEvery>;
}

function TimeLeft({ when, onDone, style }: MinutesAndSecondsUntilProps) {
  const isDone = useRef(false);
  const difference = when - Date.now();

  // Calls `onDone` in an effect, since it usually makes the parent render something else.
  useEffect(() => {
    if (difference >= 0 || isDone.current || !onDone) return;
    isDone.current = true;
    onDone();
  });

  const secondsLeft = Math.max(0, Math.floor(difference / 1000));
  const minutes = Math.floor(secondsLeft / 60);
  const seconds = String(secondsLeft % 60).padStart(2, "0");
  return (
    <span style={style}>
      {minutes}:{seconds}
    </span>
  );
}
