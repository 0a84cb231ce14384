import { NoDevicesPageCommercial } from "orvela_mobile/components/Commercial/NoDevicesPageCommercial";
import { BuildingDevices } from "orvela_mobile/components/Dashboard/BuildingDevices";
import { useTileItems } from "orvela_mobile/components/Dashboard/useTileItems";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Location } from "orvela_mobile/models/location";
import type { Session } from "orvela_mobile/models/session";
import { BuildingDashboardPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingDashboardPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { DashboardTilesPage } from "./DashboardTilesPage";

interface BuildingDashboardPageProps {
  session: Session;
  showDeviceAdd: () => void;
}

/** The dashboard while no building is chosen: the list of buildings, or the devices if there is only one building. */
export function BuildingDashboardPage({ session, showDeviceAdd }: BuildingDashboardPageProps) {
  const { title, noDevicesTitle } = useTexts(texts);
  const buildings = [...session.get("locations")];
  if (buildings.length !== 1) return <BuildingTiles buildings={buildings} title={title} />;

  const [building] = buildings;
  const enterAndAddDevice = () => {
    // Opens the building first, since new devices are always added to the current building.
    Dispatch("LOCATION_CHANGE", building);
    showDeviceAdd();
  };
  return (
    <BuildingDevices
      building={building}
      title={title}
      opensAlone={() => true}
      emptyPage={
        <NoDevicesPageCommercial
          title={title}
          buildingName={noDevicesTitle}
          showDeviceAdd={enterAndAddDevice}
        />
      }
    />
  );
}

function BuildingTiles({ buildings, title }: { buildings: Location[]; title: string }) {
  // Makes the tiles list the devices. `BuildingsPage`, which shows the same tiles, turns this off.
  for (const building of buildings) building.allowDeviceListingView();
  const tileItems = useTileItems(buildings);
  return <DashboardTilesPage title={title} trackingKey="all" location={buildings[0]} tileItems={tileItems} />;
}
