import { PullToRefresh } from "orvela_mobile/components/PullToRefresh";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useState } from "react";
import { TrackedScrollableArea } from "./TrackedScrollableArea";

interface ScrollableAreaWithPullToRefreshProps {
  children: ReactNode;
  /** Fills the space that an overscroll shows above the content. */
  childrenAbove?: ReactNode;
  onPullToRefresh?: () => void;
  /** While a refresh runs, another pull does nothing. */
  pullToRefreshDisabled?: boolean;
  /** This and the key are those of a `TrackedScrollableArea`. */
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
    // Short content overscrolls too when there is always something to scroll.
    minHeight: "101%",
    transform: "translate3d(0, 0, 0)",
  },
});
