import { LinearProgress } from "ov-components/LinearProgress";
import type { ComponentProps } from "react";

/** A progress bar that lies over the top of what follows, so that it comes and goes without moving it. */
export function OverlayLinearProgress(props: ComponentProps<typeof LinearProgress>) {
  return (
    <div style={{ position: "relative", zIndex: 1, flex: "none", marginBottom: -4 }}>
      <LinearProgress {...props} />
    </div>
  );
}
