import { VantorDemoMessage } from "orvela_mobile/components/Commercial/VantorDemoMessage";
import { preloadDeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import type { Location } from "orvela_mobile/models/location";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { useEffect } from "react";

/** The tiles come first. */
const PRELOAD_DELAY = 300;

interface DashboardTilesPageProps {
  title: string;
  /** Tells the dashboards apart, each of which opens where the user left it. */
  trackingKey: string;
  /** The building that is kept fresh while the page is shown. */
  location: Location;
  /** In the order in which they are shown. */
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
