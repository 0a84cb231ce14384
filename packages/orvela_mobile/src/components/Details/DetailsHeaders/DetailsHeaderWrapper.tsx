import { DrawUpdates } from "orvela_mobile/components/DrawUpdates";
import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import type { Emitter } from "orvela_mobile/framework/emitter";
import { useColors } from "ov-components/ColorsProvider";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { type ReactNode, useRef } from "react";

interface DetailsHeaderWrapperProps {
  children: ReactNode;
  /** The model that the header describes. A developer setting highlights the header when this model changes. */
  model?: Emitter;
  style?: StylesObject;
}

/** The frame of the header at the top of a details page. */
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

/** An area above the header in the same colour, which is visible when the page is overscrolled. */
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
    // Keeps the height of the area above the header in a flex column. Otherwise the header would move.
    flex: "none",
    // Forces a separate layer, since some web views don't draw elements outside of the screen otherwise.
    transform: "translate3d(0, 0, 0)",
  },
});
