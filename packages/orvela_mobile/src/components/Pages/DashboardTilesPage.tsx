import { VantorDemoMessage } from "orvela_mobile/components/Commercial/VantorDemoMessage";
import { preloadDeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import type { Location } from "orvela_mobile/models/location";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { useEffect } from "react";

/** How long to wait before the pages for devices are preloaded, in milliseconds. The tiles are rendered first. */
const PRELOAD_DELAY = 300;

interface DashboardTilesPageProps {
  title: string;
  /** The key under which the scroll position of this dashboard is stored. */
  trackingKey: string;
  /** The building, which is kept up to date while the page is shown. */
  location: Location;
  /** The models of the tiles in their order. */
  tileItems: Collection<AnyModel>;
}

/** A dashboard as a grid of tiles. */
export function DashboardTilesPage({ title, trackingKey, location, tileItems }: DashboardTilesPageProps) {
  useEffect(() => {
    const preloading = enqueueIn(preloadDeviceDetails, PRELOAD_DELAY);
    return () => cancelEnqueued(preloading);
  }, []);
  return (
    <LivePageFrame
      name="DashboardTilesPage"
      title={title}
      model={location}
      trackingKey={`DashboardTilesPage-${trackingKey}`}
      isDashboard
      hasDemoBanner
    >
      {() => (
        <>
          <TileList collection={tileItems} />
          <VantorDemoMessage />
        </>
      )}
    </LivePageFrame>
  );
}
