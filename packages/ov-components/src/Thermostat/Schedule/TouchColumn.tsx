import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TouchColumnProps {
  /**
   * How far the touch area extends beyond each side of the control, in pixels. The columns of neighbouring controls
   * have priority.
   */
  margin: number;
  children: ReactNode;
}

/**
 * The touch area of a control in a schedule, as high as the row. The touch areas of neighbours overlap: if two
 * periods start half an hour apart, there are only 2 px between their handles. A touch on a control's own column
 * still always hits this control.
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
