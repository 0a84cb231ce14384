import { EmptyDashboardFrame } from "orvela_mobile/components/Dashboard/EmptyDashboardFrame";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { BuildingDashboardPage } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingDashboardPage";
import { HomePage } from "ov-components/Locales/sections/orvela_mobile/pages/HomePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useEffect } from "react";

/** The dashboard of an account without buildings. */
export function NoBuildingsPage() {
  const { title } = useTexts(BuildingDashboardPage);
  const { noBuildings } = useTexts(HomePage);
  // Loads the session again with each poll, since another user of the account may add the first building.
  useEffect(() => {
    const read = () => {
      const { session, isAppPaused } = Store;
      if (isAppPaused || session?.isPopulating()) return;
      session?.populate({ quiet: true }).catch(ErrorReporter.captureMistake);
    };
    Dispatch.on("LOCATION_POLL_TIMER", read);
    return () => void Dispatch.off("LOCATION_POLL_TIMER", read);
  }, []);
  return (
    <EmptyDashboardFrame name="NoBuildingsPage" title={title}>
      <p>{noBuildings}</p>
    </EmptyDashboardFrame>
  );
}
