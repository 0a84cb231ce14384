import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { isMotionReduced } from "ov-components/utils/isMotionReduced";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactNode, useLayoutEffect, useRef } from "react";

/** In milliseconds. */
const DURATION = 300;
/** In pixels: a toast dragged farther than this is dismissed when it is released. */
const DISMISS_DISTANCE = 80;

interface MovingToastProps {
  isLeaving: boolean;
  onSwipeAway: () => void;
  /** The toast is gone from the screen. */
  onLeft: () => void;
  children: ReactNode;
}

/**
 * Slides a toast in from the left while it opens the space that it needs, and closes that space again when
 * it leaves. It follows a finger sideways; released far enough, it goes on as fast as it was.
 */
export function MovingToast({ isLeaving, onSwipeAway, onLeft, children }: MovingToastProps) {
  const element = useRef<HTMLDivElement>(null);
  /** Where the finger holds the toast, and how fast it let go of it. */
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
    // The end of an animation isn't reported in a hidden web view.
    const timer = enqueueIn(() => latestOnLeft.current(), DURATION);
    return () => {
      cancelEnqueued(timer);
      // It may have to stay after all.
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
  // Leaves room for the shadow, which the space around would cut off.
  touchable: { padding: "0.35em 0.5em 0.55em", pointerEvents: "auto" },
});
