import { DOMEventListener } from "orvela_mobile/components/DOMEventListener";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";

interface AppBarShadowProps {
  /** The scrolling element, or null before it is mounted. */
  target: HTMLElement | null;
  /** Whether the shadow is only as wide as the scrolling area. By default it also covers the area beside a notch. */
  ignoreSafeArea?: boolean;
}

/** The shadow below the app bar, which is visible while the content is scrolled. */
export function AppBarShadow({ target, ignoreSafeArea = false }: AppBarShadowProps) {
  const left = useLeftInset();
  const [isVisible, setIsVisible] = useState(false);
  const checkVisibility = () => setIsVisible((target?.scrollTop ?? 0) > 0);

  const right = Theme.Padding.SAFE_AREA_RIGHT;
  const reach = ignoreSafeArea
    ? { width: "100%" }
    : { width: `calc(100% + ${left} + ${right})`, left: `calc(-1 * ${left})` };

  return (
    <div data-component-name="ScrollShadow" style={{ ...styles.layer, opacity: isVisible ? 1 : 0 }}>
      <div style={{ ...styles.shadow, ...reach }} />
      <DOMEventListener target={target} eventName="scroll" handler={checkVisibility} />
    </div>
  );
}

const styles = prefixStyles({
  layer: {
    position: "relative",
    flex: "none",
    height: 0,
    zIndex: Theme.zIndexLayers.CONTENTS + 1,
    transition: "opacity 100ms ease-in-out",
    pointerEvents: "none",
  },
  shadow: {
    position: "absolute",
    top: 0,
    height: 5,
    background: "linear-gradient(rgba(0, 0, 0, 0.2), transparent)",
  },
});
