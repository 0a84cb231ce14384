import { DeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { DashboardTilesPage } from "orvela_mobile/components/Pages/DashboardTilesPage";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import type { ReactElement } from "react";
import { UnparsedSpinner } from "./UnparsedSpinner";
import { useTileItems } from "./useTileItems";

interface BuildingDevicesProps {
  building: Location;
  title: string;
  /** Tells whether the details of a building's only device are shown instead of its tile. */
  opensAlone: (device: Device) => boolean;
  emptyPage: ReactElement;
}

/**
 * The dashboard of a building. It shows tiles for the devices, the details of the only device, or `emptyPage` if there
 * are none.
 */
export function BuildingDevices({ building, title, opensAlone, emptyPage }: BuildingDevicesProps) {
  const devices = building.get("devices");
  useChanges(building, "change:hasParsedChildCollections");
  useChanges(devices, "reset", "sort", "update");
  const tileItems = useTileItems(devices);

  if (!building.get("hasParsedChildCollections")) return <UnparsedSpinner title={title} />;
  const [device] = devices;
  if (!device) return emptyPage;
  if (devices.length === 1 && opensAlone(device)) {
    return <DeviceDetails model={device} title={title} isDashboard />;
  }
  return (
    <DashboardTilesPage
      title={title}
      trackingKey={building.url() ?? building.cid}
      location={building}
      tileItems={tileItems}
    />
  );
}
