import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TouchColumnProps {
  /** How far the touch area extends beyond each side, in pixels. The columns of neighbouring controls have priority. */
  margin: number;
  children: ReactNode;
}

/**
 * The touch area of a control in a schedule, as high as its row. A touch on the control's own column always hits this
 * control, even though the touch areas of neighbours overlap: if two periods start half an hour apart, there are only 2
 * px between their handles.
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
