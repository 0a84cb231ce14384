import { buildSettings } from "orvela_mobile/build_settings";
import { OverlayLinearProgress } from "orvela_mobile/components/OverlayLinearProgress";
import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { safelyOpen } from "orvela_mobile/safelyOpen";
import { Button } from "ov-components/Button";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface NoDevicesPageProps {
  appBar: ReactNode;
  showDeviceAdd?: () => void;
}

/** The dashboard of a home into which no device has been enrolled. */
export function NoDevicesPage({ appBar, showDeviceAdd }: NoDevicesPageProps) {
  const isLoading = useStore("backgroundLoading");
  return (
    <Page name="NoDevicesPage" fullyLoaded>
      {appBar}
      {isLoading && <OverlayLinearProgress indeterminate />}
      <ScrollableArea>
        <div style={styles.column}>
          <p>With Orvela, you have the flexibility to monitor and control your home's smart devices.</p>
          <p>
            If you already have your devices, select the 'Connect New Device' button below to begin connecting
            your devices to Orvela.
          </p>
          <div style={styles.action}>
            <Button theme="ghost" onTap={() => showDeviceAdd?.()}>
              Connect New Device
            </Button>
          </div>
          <p>
            For more information about devices that work with Orvela, go to our 'Compatible Products' page.
          </p>
          <div style={styles.action}>
            <Button
              theme="ghost"
              needsTrustedTap
              onTap={() => safelyOpen(`${buildSettings.publicWebSite}/compatible-products/`)}
            >
              Compatible Products
            </Button>
          </div>
        </div>
      </ScrollableArea>
    </Page>
  );
}

const styles = prefixStyles({
  column: { maxWidth: "25em", margin: "0 auto", padding: Theme.Padding.CONTENT },
  action: { textAlign: "center" },
});
