import { Theme } from "ov-components/Theme";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** A bar over the bottom of a page, outside of its scrolling content. Taps beside its children go to the page. */
export function FooterBar({ style, children }: { style?: StylesObject; children: ReactNode }) {
  return (
    <div ref={bottomBarRef} style={{ ...styles.bar, ...style }}>
      <div style={styles.content}>{children}</div>
    </div>
  );
}

const styles = prefixStyles({
  bar: {
    position: "absolute",
    right: 0,
    bottom: Theme.Padding.SAFE_AREA_BOTTOM,
    left: 0,
    zIndex: 3,
    pointerEvents: "none",
  },
  content: { display: "inline-block", pointerEvents: "auto" },
});
