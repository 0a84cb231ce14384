import { LinearProgress } from "ov-components/LinearProgress";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useIsPast } from "ov-components/utils/useIsPast";
import type { ComponentProps } from "react";

/** A progress bar that lies over the top of what follows, so that it comes and goes without moving it. */
export function OverlayLinearProgress(props: ComponentProps<typeof LinearProgress>) {
  // What is quickly done needs no sign.
  const isSlow = useIsPast(300);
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
