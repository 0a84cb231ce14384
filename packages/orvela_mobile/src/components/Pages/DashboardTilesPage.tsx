import { VantorDemoBanner } from "orvela_mobile/components/Commercial/VantorDemoBanner";
import { VantorDemoMessage } from "orvela_mobile/components/Commercial/VantorDemoMessage";
import { preloadDeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { FetchManager } from "orvela_mobile/components/Details/FetchManager";
import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page } from "orvela_mobile/components/Page";
import { ScrollableAreaWithPullToRefresh } from "orvela_mobile/components/Scrollable/ScrollableAreaWithPullToRefresh";
import { TileList } from "orvela_mobile/components/TileList";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import type { Location } from "orvela_mobile/models/location";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { type ReactNode, useEffect } from "react";

/** The tiles come first. */
const PRELOAD_DELAY = 300;

interface DashboardTilesPageProps {
  appBar: ReactNode;
  /** The building that is kept fresh while the page is shown. */
  location: Location;
  /** In the order in which they are shown. */
  tileItems: Collection<AnyModel>;
}

/** A dashboard as a grid of tiles. */
export function DashboardTilesPage({ appBar, location, tileItems }: DashboardTilesPageProps) {
  const isLoading = useStore("backgroundLoading");
  useEffect(() => {
    const preloading = enqueueIn(preloadDeviceDetails, PRELOAD_DELAY);
    return () => cancelEnqueued(preloading);
  }, []);
  return (
    <FetchManager model={location}>
      {({ progressShown, runPromiseWithProgress, fetchModelAndMaybeDetails }) => (
        <Page name="DashboardTilesPage" fullyLoaded>
          {appBar}
          {(progressShown || isLoading) && <OverlayLinearProgress indeterminate />}
          <ScrollableAreaWithPullToRefresh
            trackingKey="DashboardTilesPage"
            pullToRefreshDisabled={progressShown}
            onPullToRefresh={() => runPromiseWithProgress(fetchModelAndMaybeDetails)}
          >
            <TileList collection={tileItems} />
          </ScrollableAreaWithPullToRefresh>
          <VantorDemoMessage />
          <VantorDemoBanner />
        </Page>
      )}
    </FetchManager>
  );
}
