import { getSafeViewportWidth } from "ov-components/utils/safeArea";
import { throttle } from "ov-components/utils/throttle";
import { createContext, type ReactNode, useContext, useEffect, useState } from "react";

const LARGE_LAYOUT_BREAKPOINT = 800;
const ONE_FRAME = 16;

const AppLayoutContext = createContext(false);

/** Tells everything below whether the screen has room for the large layout. */
export function AppContainerBreakpointProvider({ children }: { children: ReactNode }) {
  const [isLargeAppLayout, setIsLargeAppLayout] = useState(measureIsLarge);

  useEffect(() => {
    const measure = throttle(() => setIsLargeAppLayout(measureIsLarge()), ONE_FRAME);
    window.addEventListener("resize", measure);
    return () => {
      window.removeEventListener("resize", measure);
      measure.cancel();
    };
  }, []);

  return <AppLayoutContext value={isLargeAppLayout}>{children}</AppLayoutContext>;
}

/** Whether the layout is the large one, with the main menu docked at the left; false without a provider above. */
export function useIsLargeAppLayout(): boolean {
  return useContext(AppLayoutContext);
}

/** On a phone a media query tells enough, for which the browser need not lay out the page. */
function measureIsLarge() {
  const isSmall = matchMedia(`(max-width: ${LARGE_LAYOUT_BREAKPOINT}px)`).matches;
  return !isSmall && getSafeViewportWidth() > LARGE_LAYOUT_BREAKPOINT;
}
