import type { OrvelaLocation } from "orvela_mobile/history";
import type { EffectiveAction } from "orvela_mobile/history/createHistory";
import { useHistory, useLocation } from "orvela_mobile/history/useLocation";
import { Frozen } from "ov-components/Frozen";
import { MountOnBody } from "ov-components/MountOnBody";
import { QueryParams } from "ov-components/QueryParams";
import { UserAgent } from "ov-components/UserAgent";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { isMotionReduced } from "ov-components/utils/isMotionReduced";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { beginTransition } from "./getTransitionPromise";
import { ANIMATION_DURATION, PageTransition } from "./PageTransition";
import { SubMemoryRouter } from "./SubMemoryRouter";

export { getTransitionPromise } from "./getTransitionPromise";

/** A hidden web view doesn't report the end of a slide, a slow phone starts it late. */
const LONGEST_SLIDE = 3 * ANIMATION_DURATION;

/**
 * Lets pages slide over each other. The app does without: nothing mounts it, and pages change at once. Around a
 * route table it shows that once for each page on the screen:
 *
 *     <HistoryPageTransitionController>
 *       <RootRoutes />
 *     </HistoryPageTransitionController>
 */
export function HistoryPageTransitionController({ children }: { children: ReactNode }) {
  const history = useHistory();
  const location = useLocation();
  const [shownLocation, setShownLocation] = useState(location);
  /** The entries on the screen, the uppermost last. */
  const [pages, setPages] = useState([location]);
  const currentPage = useRef<HTMLDivElement>(null);

  if (shownLocation !== location) {
    setShownLocation(location);
    setPages(addPage(pages, location, history.computeEffectiveAction()));
  }

  const isSliding = pages.length > 1;
  useLayoutEffect(() => {
    if (!isSliding) return;
    const endTransition = beginTransition();
    return () => {
      endTransition();
      takeFocus(currentPage.current);
    };
  }, [isSliding]);

  useLayoutEffect(() => {
    if (!isSliding) return;
    const timer = enqueueIn(() => setPages([location]), LONGEST_SLIDE);
    return () => cancelEnqueued(timer);
  }, [isSliding, location]);

  const position = pages.indexOf(location);
  return (
    <div style={{ ...styles.pages, overflow: isSliding ? "hidden" : undefined }}>
      {pages.map((page, index) => (
        <PageTransition
          key={page.key}
          ref={page === location ? currentPage : undefined}
          id={page.pathname}
          isIn={index <= position}
          isLeaving={page !== location}
          initialInValue={index === 0}
          onSlideEnd={() => setPages((pages) => removeLeft(pages, page, location))}
        >
          <Frozen isFrozen={page !== location}>
            <SubMemoryRouter entries={history.entries} index={history.entries.indexOf(page)}>
              {children}
            </SubMemoryRouter>
          </Frozen>
        </PageTransition>
      ))}
      <MountOnBody>{isSliding && <div className="screen-guard" style={styles.guard} />}</MountOnBody>
    </div>
  );
}

/** A new page slides over the others. On the way back they slide off the page beneath. */
function addPage(pages: OrvelaLocation[], location: OrvelaLocation, action: EffectiveAction) {
  if (action === "INITIAL_REPLACE" || !canSlide()) return [location];
  const others = pages.filter((page) => page !== location);
  const isReturn = action === "POP" || action === "VIRTUAL_POP";
  return isReturn ? [location, ...others] : [...others, location];
}

/** A page that has slid in hides those beneath; one that has slid off leaves alone. */
function removeLeft(pages: OrvelaLocation[], moved: OrvelaLocation, current: OrvelaLocation) {
  const index = pages.indexOf(moved);
  return index <= pages.indexOf(current) ? pages.slice(index) : pages.filter((page) => page !== moved);
}

const isOldWebView = UserAgent.isCrossWalk() || QueryParams.platform() === "ios-uiwebview";
const canSlide = () => !isOldWebView && !isMotionReduced();

/** Keys and screen readers go on in the page that has come, unless it has put them somewhere itself. */
function takeFocus(page: HTMLElement | null) {
  if (!page?.contains(document.activeElement)) page?.focus();
}

const styles = prefixStyles({
  pages: { position: "relative", width: "100%", height: "100%" },
  // Above dialogs, toasts and popovers.
  guard: { position: "fixed", top: 0, right: 0, bottom: 0, left: 0, zIndex: 9001 },
});
