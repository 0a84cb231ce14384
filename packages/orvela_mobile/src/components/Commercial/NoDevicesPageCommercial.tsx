import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { Button } from "ov-components/Button";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { template } from "ov-components/Locales";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface NoDevicesPageCommercialProps {
  appBar: ReactNode;
  showDeviceAdd: () => void;
  /** What the texts call the place without devices. */
  title: string;
}

/** The dashboard of a building into which no thermostat has been enrolled. */
export function NoDevicesPageCommercial({ appBar, showDeviceAdd, title }: NoDevicesPageCommercialProps) {
  const texts = useTexts().orvela_mobile.NoDevicesPageCommercial;
  const isLoading = useStore("backgroundLoading");
  return (
    <Page name="NoDevicesPageCommercial" fullyLoaded>
      {appBar}
      {isLoading && <OverlayLinearProgress indeterminate />}
      <ScrollableArea>
        <div style={styles.content}>
          <p>{template(texts.noStatsEnrolledYetTemplate, { title })}</p>
          <p>{template(texts.tapEnrollCallToActionTemplate, { title })}</p>
          <div style={styles.action}>
            <Button theme="important" onTap={showDeviceAdd}>
              {texts.enrollNewDevicebutton}
            </Button>
          </div>
        </div>
      </ScrollableArea>
    </Page>
  );
}

const styles = prefixStyles({
  content: { padding: Theme.Padding.CONTENT },
  action: { textAlign: "center", marginTop: "1.5em" },
});
