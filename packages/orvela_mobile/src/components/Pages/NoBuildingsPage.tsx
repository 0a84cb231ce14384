import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { BuildingDashboardPage } from "ov-components/Locales/sections/orvela_mobile/pages/BuildingDashboardPage";
import { HomePage } from "ov-components/Locales/sections/orvela_mobile/pages/HomePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { EmptyDashboardFrame } from "./EmptyDashboardFrame";

/** The dashboard of an account without buildings. The menu leads on from here. */
export function NoBuildingsPage() {
  const { title } = useTexts(BuildingDashboardPage);
  const { noBuildings } = useTexts(HomePage);
  const appBar = (
    <AppBarWrapper>
      <CommonAppBarContainer title={title} />
    </AppBarWrapper>
  );
  return (
    <EmptyDashboardFrame name="NoBuildingsPage" appBar={appBar}>
      <p>{noBuildings}</p>
    </EmptyDashboardFrame>
  );
}
