import { DrawUpdates } from "orvela_mobile/components/DrawUpdates";
import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { Automation } from "orvela_mobile/models/automation";
import { Device } from "orvela_mobile/models/device";
import { Location } from "orvela_mobile/models/location";
import { Phone } from "orvela_mobile/models/phone";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { type ReactNode, useRef } from "react";
import { AutomationTile } from "./AutomationTile";
import { BuildingInfoTile } from "./BuildingInfoTile";
import { BuildingTile } from "./BuildingTile";
import { DeviceTile } from "./DeviceTile";
import { PhoneTile } from "./PhoneTile";
import { tileLegacyStyles } from "./tileLegacyStyles";
import { tileStyles } from "./tileStyles";
import { useTurnToDraw } from "./useTurnToDraw";

if (!globalThis.CSS?.supports?.("display", "grid")) {
  GlobalStyleSheet.preload("orvela_mobile_tile_legacy", tileLegacyStyles);
}

interface TileProps {
  model: AnyModel;
  /** Whether the tile is visible when the page opens. */
  isFirst?: boolean;
}

/** The tile of a model. Each change of the model renders it again. */
export function Tile({ model, isFirst = true }: TileProps) {
  const box = useRef<HTMLDivElement>(null);
  const hasTurn = useTurnToDraw(box, isFirst);
  useChanges(model, "change");
  const kind = chooseKind(model);
  if (!kind) return null;
  return (
    <ErrorHandler>
      <DrawUpdates listenTo={model} events={["change"]} getNodeToStyle={() => box.current} />
      <div className="tile-aspect-ratio">
        <div
          ref={box}
          className="tile"
          data-tile-type={kind.type}
          data-model-cid={model.cid}
          style={styles.box}
        >
          {hasTurn && kind.tile}
        </div>
      </div>
    </ErrorHandler>
  );
}

function chooseKind(model: AnyModel): { type: string; tile: ReactNode } | undefined {
  if (model instanceof Device) {
    return { type: model.getDeviceTypeString(), tile: <DeviceTile model={model} tileStyles={tileStyles} /> };
  }
  if (model instanceof Automation) {
    return { type: "Automation", tile: <AutomationTile model={model} tileStyles={tileStyles} /> };
  }
  if (model instanceof Phone) {
    return { type: "Phone", tile: <PhoneTile model={model} tileStyles={tileStyles} /> };
  }
  if (model instanceof Location) {
    return model.getDeviceListingView()
      ? { type: "group", tile: <BuildingInfoTile model={model} tileStyles={tileStyles} /> }
      : { type: "Location", tile: <BuildingTile model={model} tileStyles={tileStyles} /> };
  }
  return undefined;
}

const styles = prefixStyles({
  // A padding in percent refers to the width, so this makes the tile 1.2 times as high as wide, or higher with large
  // letters.
  box: {
    position: "relative",
    paddingTop: "max(120%, 9.45em)",
    // Lets the browser skip tiles outside of the screen, since a building may have hundreds. On iOS all tiles are
    // rendered, since skipped tiles would be hidden from the screen reader.
    contentVisibility: globalThis.navigator?.vendor?.includes("Apple") ? undefined : "auto",
  },
});
