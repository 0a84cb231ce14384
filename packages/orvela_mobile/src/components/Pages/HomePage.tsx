import { UnparsedSpinner } from "orvela_mobile/components/Dashboard/UnparsedSpinner";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { HomePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/HomePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { BuildingDashboardPage } from "./BuildingDashboardPage";
import { DashboardPage } from "./DashboardPage";
import { NoBuildingsPage } from "./NoBuildingsPage";

/** The first page of a signed-in user: the dashboard of their building, or of all their buildings. */
export function HomePage({ showDeviceAdd }: { showDeviceAdd: () => void }) {
  const { loadingBuilding } = useTexts(texts);
  const currentLocation = useStore("appState.currentLocation");
  const session = useStore("session");
  useChanges(session, "change:locations", "load_ended");

  const hasBuildings = session && session.get("locations").length > 0;
  if (hasBuildings && currentLocation) {
    return <DashboardPage currentLocation={currentLocation} showDeviceAdd={showDeviceAdd} />;
  }
  // On the way into one of the buildings all of them would only flash by.
  if (hasBuildings && !session.isEnteringBuilding()) {
    return <BuildingDashboardPage session={session} showDeviceAdd={showDeviceAdd} />;
  }
  if (session?.hasPopulated()) return <NoBuildingsPage />;
  return <UnparsedSpinner message={loadingBuilding} />;
}
