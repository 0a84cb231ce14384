import { useCallback, useLayoutEffect, useRef } from "react";
import { ScrollableArea, type ScrollableAreaProps } from "./ScrollableArea";
import { recallScrollOffset, rememberScrollOffset } from "./scrollMemory";

interface TrackedScrollableAreaProps extends ScrollableAreaProps {
  /** Names the page, and the resource that it shows: "GroupDetailsPage-/groups/7". */
  trackingKey: string;
}

/** Opens where the user left it, when they come back to its page. */
export function TrackedScrollableArea(props: TrackedScrollableAreaProps) {
  // One page may show another resource: the new one doesn't begin where the last one was scrolled to.
  return <TrackedArea key={props.trackingKey} {...props} />;
}

function TrackedArea({ trackingKey, captureRef, ...props }: TrackedScrollableAreaProps) {
  const element = useRef<HTMLElement>(null);
  const capture = useCallback(
    (newElement: HTMLElement | null) => {
      element.current = newElement;
      captureRef?.(newElement);
    },
    [captureRef],
  );

  useLayoutEffect(() => {
    const scrolled = element.current;
    if (!scrolled) return;
    const offset = recallScrollOffset(trackingKey);
    // Even to stay at the top the browser would lay out the page, ahead of time.
    if (offset > 0) scrolled.scrollTop = offset;
    return () => rememberScrollOffset(trackingKey, scrolled.scrollTop);
  }, [trackingKey]);

  return <ScrollableArea {...props} captureRef={capture} />;
}
