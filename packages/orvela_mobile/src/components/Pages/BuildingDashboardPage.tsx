import { NoDevicesPageCommercial } from "orvela_mobile/components/Commercial/NoDevicesPageCommercial";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Location } from "orvela_mobile/models/location";
import type { Session } from "orvela_mobile/models/session";
import { BuildingDashboardPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingDashboardPage";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ReactElement } from "react";
import { BuildingDevices } from "./BuildingDevices";
import { DashboardTilesPage } from "./DashboardTilesPage";
import { useTileItems } from "./useTileItems";

interface BuildingDashboardPageProps {
  session: Session;
  showDeviceAdd?: () => void;
}

/** The dashboard of somebody who is in no building: all of them, or the devices of the only one. */
export function BuildingDashboardPage({ session, showDeviceAdd }: BuildingDashboardPageProps) {
  const { title, noDevicesTitle } = useTexts(texts);
  const buildings = [...session.get("locations")];
  const appBar = (
    <AppBarWrapper>
      <CommonAppBarContainer title={title} />
    </AppBarWrapper>
  );
  if (buildings.length !== 1) return <BuildingTiles buildings={buildings} appBar={appBar} />;

  const [building] = buildings;
  const enterAndAddDevice = () => {
    // A device is always enrolled into the building that the user is in.
    Dispatch("LOCATION_CHANGE", building);
    showDeviceAdd?.();
  };
  return (
    <BuildingDevices
      building={building}
      appBar={appBar}
      opensAlone={() => true}
      emptyPage={
        <NoDevicesPageCommercial
          appBar={appBar}
          title={noDevicesTitle}
          showDeviceAdd={showDeviceAdd && enterAndAddDevice}
        />
      }
    />
  );
}

function BuildingTiles({ buildings, appBar }: { buildings: Location[]; appBar: ReactElement }) {
  // Their tiles show the devices here; the list of buildings, which draws the same ones, turns that off.
  for (const building of buildings) building.allowDeviceListingView();
  const tileItems = useTileItems(buildings);
  return <DashboardTilesPage appBar={appBar} location={buildings[0]} tileItems={tileItems} />;
}
