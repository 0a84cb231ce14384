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

/** An invisible text that screen readers read out whenever it changes. */
export function ScreenReaderOnlyLiveRegion({ id, children }: { id?: string; children?: ReactNode }) {
  return (
    <div id={id} aria-live="assertive" data-component-name="ScreenReaderOnlyLiveRegion" style={offScreen}>
      {children}
    </div>
  );
}
