import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { useLayoutEffect, useRef } from "react";
import { ScrollableArea, type ScrollableAreaProps } from "./ScrollableArea";
import { recallScrollOffset, rememberScrollOffset } from "./scrollMemory";

interface TrackedScrollableAreaProps extends ScrollableAreaProps {
  pageName: string;
  /**
   * Identifies the page and its resource, such as "GroupDetailsPage-/groups/7", to restore the scroll position when
   * the user returns.
   */
  trackingKey?: string;
}

/**
 * A scrolling area that restores its previous scroll position. Without `trackingKey`, the position is only restored
 * after a lost connection, which unmounts the page.
 */
export function TrackedScrollableArea(props: TrackedScrollableAreaProps) {
  // The key remounts the area if the page shows another resource, which has its own scroll position.
  return <TrackedArea key={props.trackingKey} {...props} />;
}

function TrackedArea({ pageName, trackingKey, captureRef, ...props }: TrackedScrollableAreaProps) {
  const element = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const scrolled = element.current;
    if (!scrolled) return;
    const isStillHere = rememberPlace();
    const key = trackingKey ?? `${pageName} at ${history.location.key}`;
    const offset = recallScrollOffset(key);
    // Doesn't set `scrollTop` to 0, since this would force a layout without any effect.
    if (offset > 0) scrolled.scrollTop = offset;
    return () => rememberScrollOffset(key, trackingKey || isStillHere() ? scrolled.scrollTop : 0);
  }, [pageName, trackingKey]);

  return <ScrollableArea {...props} captureRef={useMergedRefs(element, captureRef)} />;
}
