import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

const offScreen: StylesObject = {
  position: "absolute",
  left: "-10000px",
  top: "auto",
  width: "1px",
  height: "1px",
  overflow: "hidden",
  flexShrink: 1,
};

/** Read out at once when it appears or changes, and never seen. */
export function ScreenReaderOnlyLiveRegion({ id, children }: { id?: string; children?: ReactNode }) {
  return (
    <div id={id} aria-live="assertive" data-component-name="ScreenReaderOnlyLiveRegion" style={offScreen}>
      {children}
    </div>
  );
}
