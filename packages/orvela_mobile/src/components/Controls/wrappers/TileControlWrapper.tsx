import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** The frame of a control at the bottom of a tile. `TileBody` leaves space for it. */
export function TileControlWrapper({ children }: { children: ReactNode }) {
  return (
    <ErrorHandler>
      <div data-component-name="TileControlWrapper" style={styles.band}>
        <div className="device-control-wrap" style={styles.content}>
          {children}
        </div>
      </div>
    </ErrorHandler>
  );
}

const styles = prefixStyles({
  band: { position: "absolute", left: 0, right: 0, bottom: 0, height: "3em", backgroundColor: "#F0F0F0" },
  content: { display: "flex", alignItems: "center", height: "100%", margin: "0 0.5em" },
});
