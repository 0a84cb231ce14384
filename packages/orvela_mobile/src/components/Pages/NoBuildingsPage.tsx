import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { Theme } from "ov-components/Theme";

/** The dashboard of an account without buildings. The menu leads on from here. */
export function NoBuildingsPage() {
  const { pages } = useTexts().orvela_mobile;
  return (
    <Page name="NoBuildingsPage" fullyLoaded>
      <AppBarWrapper>
        <CommonAppBarContainer title={pages.BuildingDashboardPage.title} />
      </AppBarWrapper>
      <ScrollableArea>
        <p style={{ padding: Theme.Padding.CONTENT }}>{pages.HomePage.noBuildings}</p>
      </ScrollableArea>
    </Page>
  );
}
