import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ReactNode, type Ref, useLayoutEffect, useRef, useState } from "react";

/** The duration of the transition between two pages, in milliseconds. */
export const ANIMATION_DURATION = 200;

interface PageTransitionProps {
  id: string;
  /** Whether the page is visible. Otherwise it is beyond the right edge of the screen. A change is animated. */
  isIn: boolean;
  /** Whether another page has become the current one. This page then ignores all input. */
  isLeaving: boolean;
  /** The initial value of `isIn`. Set it to false to let a new page slide in. */
  initialInValue?: boolean;
  onSlideEnd: () => void;
  children: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** The container of an animated page. Moving it doesn't render the page again. */
export function PageTransition(props: PageTransitionProps) {
  const { id, isIn, isLeaving, initialInValue = true, onSlideEnd, children, ref } = props;
  const element = useRef<HTMLDivElement>(null);
  const [isDrawnIn, setIsDrawnIn] = useState(initialInValue);

  useLayoutEffect(() => {
    // Forces a layout, since a transition needs the element's previous position.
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

/** The offset of a page beyond the right edge of the screen. More than 100 %, to hide the page's shadow too. */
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
