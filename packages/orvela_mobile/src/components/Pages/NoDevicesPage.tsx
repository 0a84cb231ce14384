import { buildSettings } from "orvela_mobile/build_settings";
import { EmptyDashboardFrame } from "orvela_mobile/components/Dashboard/EmptyDashboardFrame";
import { safelyOpen } from "orvela_mobile/safelyOpen";
import { Button } from "ov-components/Button";

interface NoDevicesPageProps {
  title: string;
  /** Absent where devices can't be enrolled. */
  showDeviceAdd?: () => void;
}

/** The dashboard of a home into which no device has been enrolled. */
export function NoDevicesPage({ title, showDeviceAdd }: NoDevicesPageProps) {
  const showProducts = () => safelyOpen(`${buildSettings.publicWebSite}/compatible-products/`);
  return (
    <EmptyDashboardFrame name="NoDevicesPage" title={title}>
      <p>With Orvela, you have the flexibility to monitor and control your home's smart devices.</p>
      {showDeviceAdd && (
        <>
          <p>
            If you already have your devices, select the 'Connect New Device' button below to begin connecting
            your devices to Orvela.
          </p>
          <div style={{ textAlign: "center" }}>
            <Button theme="ghost" onTap={showDeviceAdd}>
              Connect New Device
            </Button>
          </div>
        </>
      )}
      <p>For more information about devices that work with Orvela, go to our 'Compatible Products' page.</p>
      <div style={{ textAlign: "center" }}>
        <Button theme="ghost" needsTrustedTap onTap={showProducts}>
          Compatible Products
        </Button>
      </div>
    </EmptyDashboardFrame>
  );
}
