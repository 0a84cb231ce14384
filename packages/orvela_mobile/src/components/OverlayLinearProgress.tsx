import { LinearProgress } from "ov-components/LinearProgress";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";
import type { ComponentProps } from "react";

/** A progress bar that overlaps the content below, so that the layout doesn't change when it appears. */
export function OverlayLinearProgress(props: ComponentProps<typeof LinearProgress>) {
  // The bar is hidden at first, so that it doesn't flash up for quick requests.
  const isSlow = useHasElapsed(300);
  return (
    <div style={{ ...styles.layer, opacity: isSlow ? 1 : 0 }}>
      <LinearProgress {...props} />
    </div>
  );
}

const styles = prefixStyles({
  layer: {
    position: "relative",
    zIndex: 1,
    flex: "none",
    marginBottom: -4,
    transition: "opacity 200ms",
  },
});
