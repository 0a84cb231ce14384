import { getSafeViewportWidth } from "ov-components/utils/safeArea";
import { throttle } from "ov-components/utils/throttle";
import { createContext, type ReactNode, useContext, useEffect, useState } from "react";

const LARGE_LAYOUT_BREAKPOINT = 800;
const ONE_FRAME = 16;

const AppLayoutContext = createContext(false);

/** Measures the window, so that all components inside can call `useIsLargeAppLayout`. */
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

/**
 * Whether the window is wide enough for the layout with the main menu docked at the left. False outside of an
 * `AppContainerBreakpointProvider`.
 */
export function useIsLargeAppLayout(): boolean {
  return useContext(AppLayoutContext);
}

/**
 * Whether the window is wide enough for the large layout, without the areas of the screen's notch and rounded corners.
 * Phones already fail the media query, which is fast, so only larger windows are measured.
 */
function measureIsLarge() {
  const isSmall = matchMedia(`(max-width: ${LARGE_LAYOUT_BREAKPOINT}px)`).matches;
  return !isSmall && getSafeViewportWidth() > LARGE_LAYOUT_BREAKPOINT;
}
