import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { useCallback, useLayoutEffect, useRef } from "react";
import { ScrollableArea, type ScrollableAreaProps } from "./ScrollableArea";
import { recallScrollOffset, rememberScrollOffset } from "./scrollMemory";

interface TrackedScrollableAreaProps extends ScrollableAreaProps {
  pageName: string;
  /** For pages that are left and come back to: names the page and its resource, "GroupDetailsPage-/groups/7". */
  trackingKey?: string;
}

/**
 * Opens where the user left it, when they come back to its page. Without a key that is only so after a message has taken
 * the page's place, for want of a network.
 */
export function TrackedScrollableArea(props: TrackedScrollableAreaProps) {
  // One page may show another resource: the new one doesn't begin where the last one was scrolled to.
  return <TrackedArea key={props.trackingKey} {...props} />;
}

function TrackedArea({ pageName, trackingKey, captureRef, ...props }: TrackedScrollableAreaProps) {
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
    const isStillHere = rememberPlace();
    const key = trackingKey ?? `${pageName} at ${history.location.key}`;
    const offset = recallScrollOffset(key);
    // Even to stay at the top the browser would lay out the page, ahead of time.
    if (offset > 0) scrolled.scrollTop = offset;
    return () => rememberScrollOffset(key, trackingKey || isStillHere() ? scrolled.scrollTop : 0);
  }, [pageName, trackingKey]);

  return <ScrollableArea {...props} captureRef={capture} />;
}
