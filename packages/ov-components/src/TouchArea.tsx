import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/**
 * Enlarges the touch area of the control that contains it. The control needs a CSS `position`. `beside` says how far
 * the area extends beyond the control, as a CSS margin with negative values.
 */
export function TouchArea({ beside }: { beside: string }) {
  return <span style={{ ...styles.area, margin: beside }} />;
}

const styles = prefixStyles({ area: Theme.Styles.cover });
