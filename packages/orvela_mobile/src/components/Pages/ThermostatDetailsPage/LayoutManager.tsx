import { useChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { ARROW_CONTROL_WIDTH } from "ov-components/Thermostat/ArrowControls/SingleArrowControl";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useElementWidth } from "ov-components/utils/useElementSize";
import type { ReactNode, Ref } from "react";

const PADDING = 19;
const STATUS_PANE_WIDTH = 190;
const CONTROLS_WIDTH = 210;
const SETPOINTS_WIDTH = 2 * ARROW_CONTROL_WIDTH;
/** The page width in pixels above which the status, the setpoints and the other controls are side by side. */
const LARGE_BREAKPOINT = 2 * PADDING + STATUS_PANE_WIDTH + SETPOINTS_WIDTH + CONTROLS_WIDTH;

interface LayoutManagerProps {
  innerRef: Ref<HTMLDivElement>;
  pane: ReactNode;
  controls: ReactNode;
  setpoints: ReactNode;
}

/**
 * Arranges the parts of a thermostat's page according to the width. On a phone the arrows for the setpoints are on
 * the side of the user's preferred hand.
 */
export function LayoutManager({ innerRef, pane, controls, setpoints }: LayoutManagerProps) {
  const [measuredRef, width] = useElementWidth();
  useChanges(LocalSettings, "settings_changed");
  const isLeftHanded = LocalSettings.getHandedness() === "left";

  function arrange(width: number) {
    if (width > LARGE_BREAKPOINT) {
      return (
        <div ref={innerRef} data-component-name="LayoutManager" style={styles.row}>
          <div style={styles.largePane}>{pane}</div>
          <div style={styles.largeSetpoints}>{setpoints}</div>
          <div style={styles.largeControls}>{controls}</div>
        </div>
      );
    }
    return (
      <div
        ref={innerRef}
        data-component-name="LayoutManager"
        style={{ ...styles.row, flexDirection: isLeftHanded ? "row-reverse" : "row" }}
      >
        <div style={styles.smallPane}>
          {pane}
          <div style={styles.smallControls}>{controls}</div>
        </div>
        <div style={styles.smallSetpoints}>{setpoints}</div>
      </div>
    );
  }

  return <div ref={measuredRef}>{width !== undefined && arrange(width)}</div>;
}

const styles = prefixStyles({
  row: { display: "flex", justifyContent: "center", padding: PADDING },
  largePane: { flex: "none", width: STATUS_PANE_WIDTH },
  largeSetpoints: { flex: "1 1 0", maxWidth: SETPOINTS_WIDTH },
  largeControls: {
    boxSizing: "border-box",
    flex: "none",
    width: CONTROLS_WIDTH,
    marginTop: 3 * PADDING,
    paddingLeft: PADDING,
  },
  smallPane: { flex: "6 1 0", minWidth: 0, maxWidth: STATUS_PANE_WIDTH },
  smallControls: { marginTop: PADDING },
  smallSetpoints: { flex: "4 1 0", minWidth: 0, maxWidth: SETPOINTS_WIDTH },
});
