import { EmptyDashboardFrame } from "orvela_mobile/components/Dashboard/EmptyDashboardFrame";
import { BuildingDashboardPage } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingDashboardPage";
import { HomePage } from "ov-components/Locales/sections/orvela_mobile/pages/HomePage";
import { useTexts } from "ov-components/Locales/useTexts";

/** The dashboard of an account without buildings. The menu leads on from here. */
export function NoBuildingsPage() {
  const { title } = useTexts(BuildingDashboardPage);
  const { noBuildings } = useTexts(HomePage);
  return (
    <EmptyDashboardFrame name="NoBuildingsPage" title={title}>
      <p>{noBuildings}</p>
    </EmptyDashboardFrame>
  );
}
