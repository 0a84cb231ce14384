import { UserIcon } from "orvela_mobile/components/UserIcon";
import { history } from "orvela_mobile/history";
import type { Phone } from "orvela_mobile/models/phone";
import { TileBody } from "./TileBody";
import { TileContents } from "./TileContents";
import type { TileProps } from "./tileStyles";

/** The tile of a user of the account. */
export function PhoneTile({ model, tileStyles }: TileProps<Phone>) {
  return (
    <TileContents
      name="PhoneTile"
      style={tileStyles.contents}
      onTap={() => history.push("/app/phones/details", { phone: model })}
    >
      {({ tapTargetRefHandler }) => (
        <TileBody innerRef={tapTargetRefHandler}>
          <UserIcon phone={model} style={{ fontSize: "3em" }} />
          <div className="tile-title" style={tileStyles.title}>
            {model.get("name")}
          </div>
        </TileBody>
      )}
    </TileContents>
  );
}
