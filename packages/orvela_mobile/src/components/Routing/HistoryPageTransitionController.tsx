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

/**
 * In milliseconds. Ends a transition if the browser doesn't report the end of the animation, as in a hidden web view.
 * The time is longer than the animation, since slow phones start the animation late.
 */
const LONGEST_SLIDE = 3 * ANIMATION_DURATION;

/**
 * Animates the transition between pages. The app currently doesn't use this component and changes pages at once. The
 * children are rendered once for each visible page:
 *
 *     <HistoryPageTransitionController>
 *       <RootRoutes />
 *     </HistoryPageTransitionController>
 */
export function HistoryPageTransitionController({ children }: { children: ReactNode }) {
  const history = useHistory();
  const location = useLocation();
  const [shownLocation, setShownLocation] = useState(location);
  /** The history entries of the visible pages, the top one last. */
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

/** Adds a page to the visible pages: a new page on top of the others, and after a step back the page beneath them. */
function addPage(pages: OrvelaLocation[], location: OrvelaLocation, action: EffectiveAction) {
  if (action === "INITIAL_REPLACE" || !canSlide()) return [location];
  const others = pages.filter((page) => page !== location);
  const isReturn = action === "POP" || action === "VIRTUAL_POP";
  return isReturn ? [location, ...others] : [...others, location];
}

/** Removes pages after a transition: those beneath a page that has slid in, or the one that has slid out. */
function removeLeft(pages: OrvelaLocation[], moved: OrvelaLocation, current: OrvelaLocation) {
  const index = pages.indexOf(moved);
  return index <= pages.indexOf(current) ? pages.slice(index) : pages.filter((page) => page !== moved);
}

const isOldWebView = UserAgent.isCrossWalk() || QueryParams.platform() === "ios-uiwebview";
const canSlide = () => !isOldWebView && !isMotionReduced();

/** Focuses the new page, unless one of its elements has the focus. */
function takeFocus(page: HTMLElement | null) {
  if (!page?.contains(document.activeElement)) page?.focus();
}

const styles = prefixStyles({
  pages: { position: "relative", width: "100%", height: "100%" },
  // An invisible layer that blocks touches during a transition. It lies above dialogs, toasts and popovers.
  guard: { position: "fixed", top: 0, right: 0, bottom: 0, left: 0, zIndex: 9001 },
});
