import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { EmptyDashboardFrame } from "./EmptyDashboardFrame";

/** The dashboard of an account without buildings. The menu leads on from here. */
export function NoBuildingsPage() {
  const { BuildingDashboardPage, HomePage } = useTexts().orvela_mobile.pages;
  const appBar = (
    <AppBarWrapper>
      <CommonAppBarContainer title={BuildingDashboardPage.title} />
    </AppBarWrapper>
  );
  return (
    <EmptyDashboardFrame name="NoBuildingsPage" appBar={appBar}>
      <p>{HomePage.noBuildings}</p>
    </EmptyDashboardFrame>
  );
}
