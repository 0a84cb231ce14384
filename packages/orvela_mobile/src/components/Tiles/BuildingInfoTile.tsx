import { createTileControlsForBuilding } from "orvela_mobile/components/Controls/createControlsForModel";
import { IconGroup } from "orvela_mobile/components/IconGroup";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useListChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Location } from "orvela_mobile/models/location";
import { IconBuilding } from "ov-components/Icons";
import { BuildingInfoTile as texts } from "ov-components/Locales/sections/orvela_mobile/BuildingInfoTile";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { IconGroupTileWrapper } from "./IconGroupTileWrapper";
import { listDeviceIcons } from "./listDeviceIcons";
import { TileBody } from "./TileBody";
import { TileContents } from "./TileContents";
import type { TileProps } from "./tileStyles";

/** The tile of a building on the dashboard of all buildings. A tap opens the building. */
export function BuildingInfoTile({ model, tileStyles }: TileProps<Location>) {
  const { loadingBuildingTemplate } = useTexts(texts);

  const handleTap = () => {
    const id = model.get("id");
    openOnceRead(
      async () => {
        await model.fetch();
        // Waits until the building's devices were parsed, so that the spinner stays until they can be shown.
        await model.whenListsApplied();
        return model;
      },
      () => {
        Dispatch("LOCATION_CHANGE", model);
        if (id) LocalSettings.setDefaultLocationId(id);
      },
      template(loadingBuildingTemplate, { buildingName: model.get("name") ?? "" }),
    );
  };

  return (
    <TileContents name="BuildingInfoTile" style={tileStyles.contents} onTap={handleTap}>
      {({ tapTargetRefHandler }) => (
        <TileBody innerRef={tapTargetRefHandler}>
          <BuildingIcons building={model} />
          <div className="tile-title" style={tileStyles.title}>
            {model.get("name")}
          </div>
        </TileBody>
      )}
    </TileContents>
  );
}

/** The icons of the building's devices, or a general icon if the building has neither a thermostat nor an alarm. */
function BuildingIcons({ building }: { building: Location }) {
  useListChanges(building.get("devices"));
  if (!createTileControlsForBuilding(building)) return <IconBuilding style={{ fontSize: "2.5em" }} />;
  const icons = [...building.get("devices")].flatMap(listDeviceIcons);
  return (
    <IconGroupTileWrapper values={icons} unique>
      <IconGroup values={icons} unique style={{ fontSize: "2.5em" }} />
    </IconGroupTileWrapper>
  );
}
