import { IconThinChevronLeft } from "ov-components/Icons";
import { ScrollableWithIndicators as texts } from "ov-components/Locales/sections/ov_components/schedules/ScrollableWithIndicators";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ReactNode, type Ref, useEffect, useRef, useState } from "react";

const INDICATOR_SIZE = 72;
/** The button that points out more content disappears once the user has scrolled by more than this many pixels. */
const MARGIN = 5;

interface ScrollableWithIndicatorsProps {
  children: ReactNode;
  showIndicators: boolean;
  innerRef: Ref<HTMLElement>;
}

/** A box that scrolls horizontally. Until the user scrolls, a button with an arrow shows that there is more content. */
export function ScrollableWithIndicators({
  children,
  showIndicators,
  innerRef,
}: ScrollableWithIndicatorsProps) {
  const { more } = useTexts(texts);
  const element = useRef<HTMLElement>(null);
  const ref = useMergedRefs(element, innerRef);
  const [hasIndicator, setHasIndicator] = useState(false);
  const isShown = showIndicators && hasIndicator;

  useEffect(() => {
    const box = element.current;
    if (!box) return;
    const openedAt = box.scrollLeft;
    const update = () => {
      const rest = box.scrollWidth - box.clientWidth - box.scrollLeft;
      setHasIndicator(rest > MARGIN && box.scrollLeft - openedAt <= MARGIN);
    };
    update();
    box.addEventListener("scroll", update, { passive: true });
    window.addEventListener("resize", update);
    return () => {
      box.removeEventListener("scroll", update);
      window.removeEventListener("resize", update);
    };
  }, []);

  const scrollOn = () =>
    element.current?.scrollBy({ left: document.body.clientWidth / 2, behavior: "smooth" });

  return (
    <div style={styles.frame}>
      <div ref={ref} data-component-name="ScrollableWithIndicators" style={styles.box}>
        {children}
      </div>
      <div style={{ ...styles.indicator, opacity: isShown ? 1 : 0 }}>
        <NoStyleButton
          disabled={!isShown}
          onTap={scrollOn}
          style={{ pointerEvents: isShown ? "auto" : "none" }}
        >
          <div style={styles.label}>
            <TouchArea beside="-16px 0" />
            {more}
            <IconThinChevronLeft style={styles.chevron} />
          </div>
        </NoStyleButton>
      </div>
    </div>
  );
}

const styles = prefixStyles({
  frame: { position: "relative", flex: "1 1 0", minWidth: 0 },
  // Don't set `overscroll-behavior` here. Chromium would then ignore the page's own setting, and a swipe to the right
  // at the start of the box would lead back to the previous page.
  box: { overflowX: "auto", WebkitOverflowScrolling: "touch" },
  indicator: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    width: INDICATOR_SIZE,
    display: "flex",
    alignItems: "center",
    justifyContent: "flex-end",
    background: "linear-gradient(to right, rgba(255, 255, 255, 0.25), white)",
    transition: "opacity 0.1s ease-in-out",
    pointerEvents: "none",
  },
  label: {
    position: "relative",
    display: "flex",
    alignItems: "center",
    fontSize: 14,
    textTransform: "uppercase",
    backgroundColor: "rgba(255, 255, 255, 0.9)",
    boxShadow: "0 0 8px 8px rgba(255, 255, 255, 0.9)",
  },
  chevron: { fontSize: 20, transform: "scale(-1, 1)" },
});
