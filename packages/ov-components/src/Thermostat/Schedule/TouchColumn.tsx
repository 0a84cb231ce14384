import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TouchColumnProps {
  /**
   * How far the touch area extends beyond each side of the control, in pixels. Where this area overlaps a neighbouring
   * control, a touch hits the neighbour.
   */
  margin: number;
  children: ReactNode;
}

/**
 * Makes a control in a schedule easier to touch: its touch area is as high as the row and wider than the control. The
 * touch areas of neighbouring controls may overlap, but a touch directly above or below a control always hits this
 * control.
 */
export function TouchColumn({ margin, children }: TouchColumnProps) {
  return (
    <>
      <TouchArea beside={`0 -${margin}px`} />
      <div style={styles.column}>{children}</div>
    </>
  );
}

const styles = prefixStyles({
  column: {
    position: "relative",
    zIndex: 1,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    height: "100%",
  },
});
