import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** A centred message that replaces a page that can't be shown. */
export function FallbackMessage({ children }: { children: ReactNode }) {
  return (
    <div style={styles.screen}>
      <div style={styles.message}>{children}</div>
    </div>
  );
}

const styles = prefixStyles({
  screen: {
    ...Theme.Styles.cover,
    overflowY: "auto",
    display: "flex",
    paddingTop: Theme.Padding.SAFE_AREA_TOP,
    paddingBottom: Theme.Padding.SAFE_AREA_BOTTOM,
    backgroundColor: "white",
  },
  message: {
    // Automatic margins centre the message and, unlike flex alignment, allow scrolling to the top of a tall one.
    margin: "auto",
    boxSizing: "border-box",
    width: "100%",
    maxWidth: "25em",
    padding: "1.5em",
  },
});
