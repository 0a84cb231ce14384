import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TouchColumnProps {
  /** In pixels: how far to each side a touch still counts, except on a neighbour's column. */
  margin: number;
  children: ReactNode;
}

/**
 * The visible part of a control that is as high as its row. A touch on this column belongs to the control, however near
 * to the upper or lower edge: starts half an hour apart leave only 2 pixels between them.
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
