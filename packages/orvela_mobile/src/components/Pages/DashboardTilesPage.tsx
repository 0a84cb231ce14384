import { preloadDeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import type { Location } from "orvela_mobile/models/location";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { lazy, Suspense, useEffect } from "react";

const VantorDemoMessage = lazy(() =>
  import("orvela_mobile/components/Commercial/VantorDemoMessage").then((module) => ({
    default: module.VantorDemoMessage,
  })),
);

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
  const inDemoMode = useStore("appState")?.inDemoMode;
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
          {inDemoMode && (
            <Suspense>
              <VantorDemoMessage />
            </Suspense>
          )}
        </>
      )}
    </LivePageFrame>
  );
}
