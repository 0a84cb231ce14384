import { history } from "orvela_mobile/history";
import type { Location } from "orvela_mobile/models/location";
import { IconBuilding } from "ov-components/Icons";
import { TileBody } from "./TileBody";
import { TileContents } from "./TileContents";
import type { TileProps } from "./tileStyles";

/** The tile of a building in the list of buildings. A tap opens its details. */
export function BuildingTile({ model, tileStyles }: TileProps<Location>) {
  return (
    <TileContents
      name="BuildingTile"
      style={tileStyles.contents}
      onTap={() => history.push("/app/buildings/details", { building: model })}
    >
      {({ tapTargetRefHandler }) => (
        <TileBody innerRef={tapTargetRefHandler}>
          <IconBuilding style={{ fontSize: "6em" }} />
          <div className="tile-title" style={tileStyles.title}>
            {model.get("name")}
          </div>
        </TileBody>
      )}
    </TileContents>
  );
}
