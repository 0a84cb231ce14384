import { DrawUpdates } from "orvela_mobile/components/DrawUpdates";
import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import type { Emitter } from "orvela_mobile/framework/emitter";
import { useColors } from "ov-components/ColorsProvider";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, useRef } from "react";

interface DetailsHeaderWrapperProps {
  children: ReactNode;
  /** What the header tells about. The page draws the header anew at its changes. */
  model?: Emitter;
  style?: StylesObject;
}

/** The band at the top of a details page that says what the page is about. */
export function DetailsHeaderWrapper({ children, model, style }: DetailsHeaderWrapperProps) {
  const band = useRef<HTMLDivElement>(null);
  const { PRIMARY, DETAILS_HEADER_BACKGROUND } = useColors();
  return (
    <ErrorHandler>
      {model && <DrawUpdates listenTo={model} events={["change"]} getNodeToStyle={() => band.current} />}
      <div
        ref={band}
        style={{ ...styles.band, color: PRIMARY, background: DETAILS_HEADER_BACKGROUND, ...style }}
      >
        {children}
      </div>
    </ErrorHandler>
  );
}

/** Stands above the header and shows its colour where an overscroll would show the page behind. */
export function DetailsHeaderOffscreenOverscroll() {
  const { DETAILS_HEADER_BACKGROUND } = useColors();
  return (
    <div
      data-component-name="DetailsHeaderOffscreenOverscroll"
      style={{ ...styles.overscroll, background: DETAILS_HEADER_BACKGROUND }}
    />
  );
}

const styles = prefixStyles({
  band: { position: "relative", padding: "1em", textAlign: "center", overflowWrap: "break-word" },
  overscroll: {
    height: "100vh",
    marginTop: "-100vh",
    // In a flex column it would shrink and pull the header out of reach.
    flex: "none",
    // Some web views leave out what lies off the screen, unless it has a layer of its own.
    transform: "translate3d(0, 0, 0)",
  },
});
