import { EmptyDashboardFrame } from "orvela_mobile/components/Pages/EmptyDashboardFrame";
import { Button } from "ov-components/Button";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { template } from "ov-components/Locales";
import type { ReactNode } from "react";

interface NoDevicesPageCommercialProps {
  appBar: ReactNode;
  /** Absent where devices can't be enrolled. */
  showDeviceAdd?: () => void;
  /** What the texts call the place without devices. */
  title: string;
}

/** The dashboard of a building into which no thermostat has been enrolled. */
export function NoDevicesPageCommercial({ appBar, showDeviceAdd, title }: NoDevicesPageCommercialProps) {
  const texts = useTexts().orvela_mobile.NoDevicesPageCommercial;
  return (
    <EmptyDashboardFrame name="NoDevicesPageCommercial" appBar={appBar}>
      <p>{template(texts.noStatsEnrolledYetTemplate, { title })}</p>
      {showDeviceAdd && (
        <>
          <p>{template(texts.tapEnrollCallToActionTemplate, { title })}</p>
          <div style={{ textAlign: "center" }}>
            <Button theme="important" onTap={showDeviceAdd}>
              {texts.enrollNewDevicebutton}
            </Button>
          </div>
        </>
      )}
    </EmptyDashboardFrame>
  );
}
