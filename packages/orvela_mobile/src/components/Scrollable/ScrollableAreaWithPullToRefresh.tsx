import { PullToRefresh } from "orvela_mobile/components/PullToRefresh";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useState } from "react";
import { TrackedScrollableArea } from "./TrackedScrollableArea";

interface ScrollableAreaWithPullToRefreshProps {
  children: ReactNode;
  /** Shown in the space above the content while it is overscrolled. */
  childrenAbove?: ReactNode;
  onPullToRefresh?: () => void;
  /** Disables the gesture, such as during a refresh. */
  pullToRefreshDisabled?: boolean;
  /** `pageName` and `trackingKey` identify the page and its resource, to restore the scroll position. */
  pageName: string;
  trackingKey?: string;
}

export function ScrollableAreaWithPullToRefresh({
  children,
  childrenAbove,
  onPullToRefresh,
  pullToRefreshDisabled = false,
  pageName,
  trackingKey,
}: ScrollableAreaWithPullToRefreshProps) {
  const [element, setElement] = useState<HTMLElement | null>(null);
  const content = (
    <div data-component-name="ScrollableAreaWithPullToRefresh" style={styles.content}>
      {childrenAbove}
      <PullToRefresh target={element} disabled={pullToRefreshDisabled} onActivate={onPullToRefresh} />
      {children}
    </div>
  );
  const area = { captureRef: setElement, style: styles.area, children: content };
  return <TrackedScrollableArea {...area} pageName={pageName} trackingKey={trackingKey} />;
}

const styles = prefixStyles({
  area: { position: "relative" },
  content: {
    position: "absolute",
    width: "100%",
    // More than 100 %, so that short content can be overscrolled too.
    minHeight: "101%",
    transform: "translate3d(0, 0, 0)",
  },
});
