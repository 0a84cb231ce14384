import { EmptyDashboardFrame } from "orvela_mobile/components/Pages/EmptyDashboardFrame";
import { Button } from "ov-components/Button";
import { NoDevicesPageCommercial as texts } from "ov-components/Locales/sections/orvela_mobile/NoDevicesPageCommercial";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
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
  const { noStatsEnrolledYetTemplate, tapEnrollCallToActionTemplate, enrollNewDevicebutton } =
    useTexts(texts);
  return (
    <EmptyDashboardFrame name="NoDevicesPageCommercial" appBar={appBar}>
      <p>{template(noStatsEnrolledYetTemplate, { title })}</p>
      {showDeviceAdd && (
        <>
          <p>{template(tapEnrollCallToActionTemplate, { title })}</p>
          <div style={{ textAlign: "center" }}>
            <Button theme="important" onTap={showDeviceAdd}>
              {enrollNewDevicebutton}
            </Button>
          </div>
        </>
      )}
    </EmptyDashboardFrame>
  );
}
