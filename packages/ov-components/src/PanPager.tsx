import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { Viewport, type ViewportHandle } from "ov-components/internal/Viewport";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactElement, useLayoutEffect, useRef } from "react";

/** The lowest speed at which even a short swipe changes the page, in pixels per millisecond. */
export const SWIPE_VELOCITY_THRESHOLD = 0.5;
const LONGEST_MOVE = 200;

interface PanPagerProps {
  pages: ReactElement[];
  selectedIndex: number;
  /** Called to request another page. The pager moves to the page only if the parent then changes `selectedIndex`. */
  onRequestNewSelectedIndex: (index: number) => void;
}

/** Shows pages side by side, which the user changes by swiping. */
export function PanPager({ pages, selectedIndex, onRequestNewSelectedIndex }: PanPagerProps) {
  const viewport = useRef<ViewportHandle>(null);
  const firstPage = useRef<HTMLDivElement>(null);
  const lastX = useRef<number>(undefined);
  const lastVelocity = useRef(0);
  const isDrawn = useRef(false);
  const getPageWidth = () => firstPage.current?.getBoundingClientRect().width ?? 0;

  function jumpToSelected() {
    viewport.current?.moveTo({ x: selectedIndex * getPageWidth(), duration: 0, easing: "linear" });
  }

  function glideToSelected() {
    const velocity = Math.abs(lastVelocity.current);
    lastVelocity.current = 0;
    viewport.current?.moveTo({
      x: selectedIndex * getPageWidth(),
      duration: velocity ? Math.min(LONGEST_MOVE, 400 / velocity) : LONGEST_MOVE,
      easing: velocity ? "ease-out" : "ease-in-out",
    });
  }

  // Moves to the selected page after every rendering, even if `selectedIndex` is unchanged: if the parent refuses the
  // page that the user has swiped to, the pager has to move back.
  useLayoutEffect(() => {
    const isHeld = lastX.current !== undefined;
    if (!isDrawn.current) jumpToSelected();
    else if (!isHeld) glideToSelected();
    isDrawn.current = true;
  });

  const latestJump = useLatest(jumpToSelected);
  useLayoutEffect(() => {
    const handleResize = () => latestJump.current();
    window.addEventListener("resize", handleResize);
    return () => window.removeEventListener("resize", handleResize);
  }, [latestJump]);

  function follow({ changedPointers: [{ clientX }] }: GestureEvent) {
    if (lastX.current !== undefined) viewport.current?.moveBy({ x: lastX.current - clientX, duration: 0 });
    lastX.current = clientX;
  }

  function handlePanEnd({ overallVelocityX }: GestureEvent) {
    lastX.current = undefined;
    lastVelocity.current = overallVelocityX;
    const index = chooseIndex(overallVelocityX);
    if (index === selectedIndex) glideToSelected();
    else onRequestNewSelectedIndex(index);
  }

  function chooseIndex(velocity: number) {
    const last = pages.length - 1;
    const pagesPassed = (viewport.current?.getCurrentPosition().x ?? 0) / getPageWidth();
    // Chooses the nearest page, or the earlier one if the position is exactly between two pages.
    const nearest = Math.min(last, Math.max(0, Math.ceil(pagesPassed - 0.5)));
    if (nearest !== selectedIndex) return nearest;
    if (velocity <= -SWIPE_VELOCITY_THRESHOLD) return Math.min(last, selectedIndex + 1);
    if (velocity >= SWIPE_VELOCITY_THRESHOLD) return Math.max(0, selectedIndex - 1);
    return selectedIndex;
  }

  return (
    <GestureComponent onPan={follow} onPanEnd={handlePanEnd}>
      {({ refHandler }) => (
        <Viewport
          ref={viewport}
          data-component-name="PanPager"
          outerDivRef={refHandler}
          outerDivStyle={styles.frame}
          innerDivStyle={styles.row}
        >
          {pages.map((page, index) => (
            <div
              // biome-ignore lint/suspicious/noArrayIndexKey: the pages are only identified by their position
              key={index}
              ref={index === 0 ? firstPage : undefined}
              data-component-section="page-wrapper"
              // Keeps the keyboard focus out of pages that aren't visible.
              {...outOfReach(index !== selectedIndex)}
              style={styles.page}
            >
              {page}
            </div>
          ))}
        </Viewport>
      )}
    </GestureComponent>
  );
}

const styles = prefixStyles({
  frame: { width: "100%" },
  row: { display: "flex", justifyContent: "stretch" },
  page: { position: "relative", flex: "none", width: "100%", display: "flex", flexDirection: "column" },
});
