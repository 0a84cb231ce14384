import { NoDevicesPageCommercial } from "orvela_mobile/components/Commercial/NoDevicesPageCommercial";
import { BuildingDevices } from "orvela_mobile/components/Dashboard/BuildingDevices";
import { Environment } from "orvela_mobile/environment";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import { Group, Thermostat } from "orvela_mobile/models/mixins/device_features";
import { NoDevicesPage } from "./NoDevicesPage";

interface DashboardPageProps {
  currentLocation: Location;
  showDeviceAdd: () => void;
}

/** The dashboard of the current building. */
export function DashboardPage({ currentLocation, showDeviceAdd }: DashboardPageProps) {
  useChanges(currentLocation, "change:name");
  const name = currentLocation.get("name") ?? "";
  const EmptyPage = Environment.isCommercial() ? NoDevicesPageCommercial : NoDevicesPage;
  return (
    <BuildingDevices
      building={currentLocation}
      title={name}
      opensAlone={shouldViewItemDetails}
      emptyPage={<EmptyPage title={name} showDeviceAdd={showDeviceAdd} />}
    />
  );
}

/**
 * Whether the dashboard shows the page of its only device instead of a tile. A group of devices always gets a tile,
 * unless it is a thermostat with several zones.
 */
function shouldViewItemDetails(item: AnyModel): boolean {
  return item instanceof Device && (!item.hasFeature(Group) || item.hasFeature(Thermostat));
}
