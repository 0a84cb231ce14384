import { UnparsedSpinner } from "orvela_mobile/components/Dashboard/UnparsedSpinner";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { HomePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/HomePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { BuildingDashboardPage } from "./BuildingDashboardPage";
import { DashboardPage } from "./DashboardPage";
import { NoBuildingsPage } from "./NoBuildingsPage";

/** The first page after the sign-in: the dashboard of the current building, or the list of buildings. */
export function HomePage({ showDeviceAdd }: { showDeviceAdd: () => void }) {
  const { loadingBuilding } = useTexts(texts);
  const currentLocation = useStore("appState.currentLocation");
  const session = useStore("session");
  useChanges(session, "change:locations", "load_ended");

  const hasBuildings = session && session.get("locations").length > 0;
  if (hasBuildings && currentLocation) {
    return <DashboardPage currentLocation={currentLocation} showDeviceAdd={showDeviceAdd} />;
  }
  // Hides the list of buildings while a building is being opened, since the list would only flash up.
  if (hasBuildings && !session.isEnteringBuilding()) {
    return <BuildingDashboardPage session={session} showDeviceAdd={showDeviceAdd} />;
  }
  if (session?.hasPopulated()) return <NoBuildingsPage />;
  return <UnparsedSpinner message={loadingBuilding} />;
}
