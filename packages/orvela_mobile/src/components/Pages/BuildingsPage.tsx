import { PageFrame } from "orvela_mobile/components/PageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import type { LocationCollection } from "orvela_mobile/models/location_collection";
import { BuildingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useEffect } from "react";

interface BuildingsPageProps {
  collection: LocationCollection;
  onNew: () => void;
}

/** The page with all buildings of the account, where they can be edited. */
export function BuildingsPage({ collection, onNew }: BuildingsPageProps) {
  const { title, newBuilding } = useTexts(texts);
  // Hides the devices in the tiles. Only the tiles on the dashboard list devices.
  for (const building of collection) building.preventDeviceListingView();
  // Loads the buildings again, since another phone may have changed them.
  useEffect(() => {
    if (!Store.session?.isPopulating()) Dispatch("FAST_POPULATE_SESSION");
  }, []);
  return (
    <PageFrame
      name="BuildingsPage"
      title={title}
      buttons={{ customActionTitle: newBuilding, onCustomAction: onNew }}
      trackingKey="BuildingsPage"
    >
      <TileList collection={collection} />
    </PageFrame>
  );
}
