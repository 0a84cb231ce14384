import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** A message in the middle of an otherwise empty screen, in place of a page that can't be shown. */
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
    // Automatic margins centre the message and still let a tall one scroll from its top.
    margin: "auto",
    boxSizing: "border-box",
    width: "100%",
    maxWidth: "25em",
    padding: "1.5em",
  },
});
