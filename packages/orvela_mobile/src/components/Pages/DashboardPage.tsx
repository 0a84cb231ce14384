import { NoDevicesPageCommercial } from "orvela_mobile/components/Commercial/NoDevicesPageCommercial";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Environment } from "orvela_mobile/environment";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import { Group, Thermostat } from "orvela_mobile/models/mixins/device_features";
import { BuildingDevices } from "./BuildingDevices";
import { NoDevicesPage } from "./NoDevicesPage";

interface DashboardPageProps {
  currentLocation: Location;
  showDeviceAdd?: () => void;
}

/** The devices of the building that the user is in. */
export function DashboardPage({ currentLocation, showDeviceAdd }: DashboardPageProps) {
  useChanges(currentLocation, "change:name");
  const name = currentLocation.get("name") ?? "";
  const appBar = (
    <AppBarWrapper>
      <CommonAppBarContainer title={name} />
    </AppBarWrapper>
  );
  return (
    <BuildingDevices
      building={currentLocation}
      appBar={appBar}
      opensAlone={shouldViewItemDetails}
      emptyPage={
        Environment.isCommercial() ? (
          <NoDevicesPageCommercial appBar={appBar} title={name} showDeviceAdd={showDeviceAdd} />
        ) : (
          <NoDevicesPage appBar={appBar} showDeviceAdd={showDeviceAdd} />
        )
      }
    />
  );
}

/** Whether the details of a dashboard's only item take its place. A group is more than one device, unless of one thermostat. */
export function shouldViewItemDetails(item: AnyModel): boolean {
  return item instanceof Device && (!item.hasFeature(Group) || item.hasFeature(Thermostat));
}
