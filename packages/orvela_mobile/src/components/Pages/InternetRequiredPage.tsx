import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Button } from "ov-components/Button";
import { useSignedOutTexts } from "ov-components/ContextWrappers/LanguageContext";
import { IconCloudOff } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";

/** Gives way to the page behind it as soon as the server answers again. `onRetry` does what else that page needs. */
export function InternetRequiredPage({ onRetry }: { onRetry?: () => void }) {
  const texts = useSignedOutTexts().orvela_mobile.pages.InternetRequiredPage;

  function retry() {
    onRetry?.();
    Dispatch("CHECK_NETWORK_STATUS");
  }

  return (
    <Page name="InternetRequiredPage" fullyLoaded>
      <AppBarWrapper>
        <CommonAppBarContainer title={texts.title} iconRight={null} />
      </AppBarWrapper>
      <ScrollableArea>
        <div style={{ maxWidth: "25em", margin: "1.5em auto", padding: "0 1.5em" }}>
          <div style={{ fontSize: "1.95em", textAlign: "center" }}>
            <RichLabel
              icon={<IconCloudOff style={{ marginLeft: 6 }} />}
              label={texts.serviceUnavailableLabel}
              style={{ paddingBottom: "0.25em" }}
            />
          </div>
          <Divider />
          <p>{texts.serviceUnavailableDescription}</p>
          <Button full style={{ padding: "0.7em" }} onTap={retry}>
            {texts.retryButton}
          </Button>
        </div>
      </ScrollableArea>
    </Page>
  );
}
