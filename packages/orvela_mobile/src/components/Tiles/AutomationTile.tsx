import { createTileControlForAutomation } from "orvela_mobile/components/Controls/createControlsForModel";
import { useBusy } from "orvela_mobile/components/Controls/useBusy";
import { IconGroup } from "orvela_mobile/components/IconGroup";
import { history } from "orvela_mobile/history";
import type { Automation } from "orvela_mobile/models/automation";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { IconGroupTileWrapper } from "./IconGroupTileWrapper";
import { TileBody } from "./TileBody";
import { TileContents } from "./TileContents";
import type { TileProps } from "./tileStyles";

/** The tile of an automation, with a button to run it. */
export function AutomationTile({ model, tileStyles }: TileProps<Automation>) {
  const busy = useBusy(model);
  // Shows the icons of the automation's devices without their current states, which don't matter here.
  const icons = parseIconsFromServer(model.get("icon"), { ignoreModifiers: true });
  return (
    <TileContents
      name="AutomationTile"
      style={tileStyles.contents}
      onTap={() => history.push("/app/automations/details", { automation: model })}
      isBusy={busy.isBusy}
    >
      {({ tapTargetRefHandler }) => (
        <>
          <TileBody innerRef={tapTargetRefHandler} hasControls>
            <IconGroupTileWrapper values={icons} unique>
              <IconGroup className="tile-icon" values={icons} unique style={tileStyles.icon} />
            </IconGroupTileWrapper>
            <div className="tile-title" style={tileStyles.title}>
              {model.get("name")}
            </div>
          </TileBody>
          {createTileControlForAutomation(model, busy.callbacks)}
        </>
      )}
    </TileContents>
  );
}
