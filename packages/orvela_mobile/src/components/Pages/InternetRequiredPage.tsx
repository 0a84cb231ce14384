import { PageFrame } from "orvela_mobile/components/PageFrame";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Button } from "ov-components/Button";
import { IconCloudOff } from "ov-components/Icons";
import { Divider } from "ov-components/ItemList";
import { InternetRequiredPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/InternetRequiredPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";

/**
 * Shown while the server can't be reached. The parent shows its page again when the connection is back. `onRetry` is
 * called when the user tries again.
 */
export function InternetRequiredPage({ onRetry }: { onRetry?: () => void }) {
  const { title, serviceUnavailableLabel, serviceUnavailableDescription, retryButton } = useTexts(texts);

  function retry() {
    onRetry?.();
    Dispatch("CHECK_NETWORK_STATUS");
  }

  return (
    <PageFrame name="InternetRequiredPage" title={title} buttons={null}>
      <div style={{ maxWidth: "25em", margin: "1.5em auto", padding: "0 1.5em" }}>
        <div style={{ fontSize: "min(1.95em, 9vw)", textAlign: "center" }}>
          <RichLabel
            icon={<IconCloudOff style={{ marginLeft: 6 }} />}
            label={serviceUnavailableLabel}
            style={{ paddingBottom: "0.25em" }}
          />
        </div>
        <Divider />
        <p>{serviceUnavailableDescription}</p>
        <Button full style={{ padding: "0.7em" }} onTap={retry}>
          {retryButton}
        </Button>
      </div>
    </PageFrame>
  );
}
