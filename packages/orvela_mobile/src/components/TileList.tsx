import { useDebouncedChanges } from "orvela_mobile/flux_like/hooks";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { memo } from "react";
import { Tile } from "./Tiles/Tile";

/**
 * The events after which the list is rendered again. "sync" isn't one of them, since the collection also raises it when
 * a single member was fetched.
 */
const MEMBERSHIP = ["add", "remove", "reset", "sort"];

/** The number of tiles that fit on a phone's screen. These tiles are rendered first. */
const FIRST_TILES = 8;

interface TileListProps {
  collection: Collection<AnyModel>;
  style?: StylesObject;
}

/**
 * Shows a tile for each model of a collection. For speed in large buildings, a change of a model only renders its own
 * tile, and a rendering of the parent doesn't render the list.
 */
export const TileList = memo(({ collection, style }: TileListProps) => {
  useDebouncedChanges(collection, MEMBERSHIP, 0);
  return (
    <div data-component-name="TileList" className="tile-wrap" style={{ ...styles.grid, ...style }}>
      {collection.map((model, position) => (
        <Tile
          key={(model.attributes as { id?: string }).id ?? model.cid}
          model={model}
          isFirst={position < FIRST_TILES}
        />
      ))}
    </div>
  );
});

const styles = prefixStyles({
  grid: {
    display: "grid",
    gridTemplateColumns: "repeat(auto-fill, minmax(150px, 1fr))",
    overflow: "hidden",
    paddingBottom: Theme.Padding.SAFE_AREA_BOTTOM,
  },
});
