import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ReactNode, type Ref, useLayoutEffect, useRef, useState } from "react";

/** In milliseconds. */
export const ANIMATION_DURATION = 200;

interface PageTransitionProps {
  id: string;
  /** Whether the page is in place, or else off to the right of the screen. It slides from one to the other. */
  isIn: boolean;
  /** Another page has taken over: this one can't be used any more. */
  isLeaving: boolean;
  /** Where a new page starts: in place, unless it shall slide in. */
  initialInValue?: boolean;
  onSlideEnd: () => void;
  children: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** The container of a page that can slide. It never redraws the page to move it. */
export function PageTransition(props: PageTransitionProps) {
  const { id, isIn, isLeaving, initialInValue = true, onSlideEnd, children, ref } = props;
  const element = useRef<HTMLDivElement>(null);
  const [isDrawnIn, setIsDrawnIn] = useState(initialInValue);

  useLayoutEffect(() => {
    // The browser slides a page only from a place in which it has laid it out.
    element.current?.getBoundingClientRect();
    setIsDrawnIn(isIn);
  }, [isIn]);

  return (
    <div
      ref={useMergedRefs(ref, element)}
      id={id}
      tabIndex={-1}
      {...outOfReach(isLeaving)}
      onTransitionEnd={({ target, currentTarget }) => {
        if (target === currentTarget) onSlideEnd();
      }}
      style={{ ...styles.container, transform: `translateX(${isDrawnIn ? 0 : OUTSIDE})` }}
    >
      {children}
    </div>
  );
}

/** Far enough to hide the shadow too. */
const OUTSIDE = "102%";

const styles = prefixStyles({
  container: {
    position: "absolute",
    width: "100%",
    height: "100%",
    backgroundColor: "white",
    boxShadow: "0 -10px 4px rgba(0, 0, 0, 0.25)",
    outline: "none",
    transition: `transform ${ANIMATION_DURATION}ms ease-in-out`,
  },
});
