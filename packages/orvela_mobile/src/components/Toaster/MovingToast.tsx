import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { isMotionReduced } from "ov-components/utils/isMotionReduced";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useLayoutEffect, useRef } from "react";

/** How long a toast takes to appear or disappear, in milliseconds. */
const DURATION = 300;
/** In pixels. A toast that is dragged farther than this is dismissed. */
const DISMISS_DISTANCE = 80;

interface MovingToastProps {
  isLeaving: boolean;
  onSwipeAway: () => void;
  /** Called when the toast has disappeared. */
  onLeft: () => void;
  children: ReactNode;
}

/**
 * Animates a toast: it slides in from the left while its space opens, and the space closes when it is dismissed. The
 * user can swipe it away sideways.
 */
export function MovingToast({ isLeaving, onSwipeAway, onLeft, children }: MovingToastProps) {
  const element = useRef<HTMLDivElement>(null);
  /** How far the toast was dragged, in pixels, and its speed when the user released it, in pixels per millisecond. */
  const swipe = useRef({ offset: 0, speed: 0 });
  const latestOnLeft = useLatest(onLeft);

  useLayoutEffect(() => {
    const space = { opacity: 1, height: `${element.current?.offsetHeight}px`, transform: "none" };
    const nothing = { opacity: 0, height: 0, transform: "translateX(-100vw)" };
    slide(element.current, [nothing, space], { easing: "ease-out" });
  }, []);

  useLayoutEffect(() => {
    const moved = element.current;
    if (!isLeaving || !moved) return;
    const { offset, speed } = swipe.current;
    const leaving = slide(
      moved,
      [
        { opacity: 1, height: `${moved.offsetHeight}px`, transform: `translateX(${offset}px)` },
        { opacity: 0, height: 0, transform: `translateX(${offset + speed * DURATION}px)` },
      ],
      { easing: "linear", fill: "forwards" },
    );
    // Uses a timer, since hidden web views raise no event at the end of an animation.
    const timer = enqueueIn(() => latestOnLeft.current(), DURATION);
    return () => {
      cancelEnqueued(timer);
      // Cancels the closing animation if the same message is shown again, since the toast then stays.
      leaving?.cancel();
      swipe.current = { offset: 0, speed: 0 };
      moved.style.transform = "";
    };
  }, [isLeaving, latestOnLeft]);

  function follow({ deltaX }: GestureEvent) {
    swipe.current.offset = deltaX;
    if (element.current) element.current.style.transform = `translateX(${deltaX}px)`;
  }

  function letGo({ deltaX, overallVelocityX }: GestureEvent) {
    if (Math.abs(deltaX) > DISMISS_DISTANCE) {
      swipe.current.speed = overallVelocityX;
      onSwipeAway();
    } else {
      springBack(deltaX);
    }
  }

  function springBack(offset: number) {
    swipe.current.offset = 0;
    if (element.current) element.current.style.transform = "";
    slide(element.current, [{ transform: `translateX(${offset}px)` }, { transform: "none" }], {
      easing: "cubic-bezier(0.3, 1.5, 0.5, 1)",
    });
  }

  return (
    <div ref={element} style={styles.space}>
      <GestureComponent onPan={follow} onPanEnd={letGo}>
        {({ refHandler }) => (
          <div ref={refHandler} style={styles.touchable}>
            {children}
          </div>
        )}
      </GestureComponent>
    </div>
  );
}

function slide(element: HTMLElement | null, steps: Keyframe[], options: KeyframeAnimationOptions) {
  return element?.animate(steps, { ...options, duration: isMotionReduced() ? 0 : DURATION });
}

const styles = prefixStyles({
  space: { maxWidth: "100%", overflow: "hidden" },
  // Leaves space for the shadow, which would otherwise be cut off.
  touchable: { padding: "0.35em 0.5em 0.55em", pointerEvents: "auto" },
});
