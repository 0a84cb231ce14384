import { TouchArea } from "ov-components/TouchArea";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface TouchColumnProps {
  /** In pixels, how far beside what is seen a finger finds it too. Neighbours that stand there keep their columns. */
  margin: number;
  children: ReactNode;
}

/**
 * What is seen of a control that is as high as its row. A touch on its column is its own, however near to the upper or
 * lower edge: starts half an hour apart leave 2 pixels between them.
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
