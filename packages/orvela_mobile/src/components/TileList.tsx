import { useDebouncedChanges } from "orvela_mobile/flux_like/hooks";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { memo } from "react";
import { Tile } from "./Tiles/Tile";

/** Not "sync": the collection passes on that of each member, and one that is read anew is no reason to draw all. */
const MEMBERSHIP = ["add", "remove", "reset", "sort"];

/** As many as a phone shows. */
const FIRST_TILES = 8;

interface TileListProps {
  collection: Collection<AnyModel>;
  style?: StylesObject;
}

/**
 * A tile for each model of the collection. What changes in a model is its tile's business alone, and a change
 * around the list is none of its own: a large building has hundreds of tiles.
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
