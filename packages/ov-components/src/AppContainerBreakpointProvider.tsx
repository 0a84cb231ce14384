import { getSafeViewportWidth } from "ov-components/utils/safeArea";
import { throttle } from "ov-components/utils/throttle";
import { createContext, type ReactNode, useContext, useEffect, useState } from "react";

const LARGE_LAYOUT_BREAKPOINT = 800;
const ONE_FRAME = 16;

const AppLayoutContext = createContext(false);

/** Provides `useIsLargeAppLayout` to all components inside. */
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

/** Whether the large layout is used, in which the main menu is docked at the left. False outside of the provider. */
export function useIsLargeAppLayout(): boolean {
  return useContext(AppLayoutContext);
}

/**
 * Checks a media query first, which is enough on phones. Measuring the safe area would make the browser compute the
 * layout.
 */
function measureIsLarge() {
  const isSmall = matchMedia(`(max-width: ${LARGE_LAYOUT_BREAKPOINT}px)`).matches;
  return !isSmall && getSafeViewportWidth() > LARGE_LAYOUT_BREAKPOINT;
}
