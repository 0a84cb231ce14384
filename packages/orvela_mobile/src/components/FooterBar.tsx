import { Theme } from "ov-components/Theme";
import { bottomBarRef } from "ov-components/utils/bottomBar";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** Lies over the bottom of a page and takes taps only where its children are. It stands beside the scroll area. */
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
