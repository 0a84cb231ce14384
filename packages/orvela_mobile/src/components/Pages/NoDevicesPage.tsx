import { buildSettings } from "orvela_mobile/build_settings";
import { EmptyDashboardFrame } from "orvela_mobile/components/Dashboard/EmptyDashboardFrame";
import { safelyOpen } from "orvela_mobile/safelyOpen";
import { Button } from "ov-components/Button";
import { NoDevicesPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/NoDevicesPage";
import { useTexts } from "ov-components/Locales/useTexts";

interface NoDevicesPageProps {
  title: string;
  showDeviceAdd: () => void;
}

/** The dashboard of a home without devices. */
export function NoDevicesPage({ title, showDeviceAdd }: NoDevicesPageProps) {
  const words = useTexts(texts);
  const showProducts = () => safelyOpen(`${buildSettings.publicWebSite}/compatible-products/`);
  return (
    <EmptyDashboardFrame name="NoDevicesPage" title={title}>
      <p>{words.introduction}</p>
      <p>{words.connectCallToAction}</p>
      <div style={{ textAlign: "center" }}>
        <Button theme="ghost" onTap={showDeviceAdd}>
          {words.connectNewDevice}
        </Button>
      </div>
      <p>{words.productsCallToAction}</p>
      <div style={{ textAlign: "center" }}>
        <Button theme="ghost" needsTrustedTap onTap={showProducts}>
          {words.compatibleProducts}
        </Button>
      </div>
    </EmptyDashboardFrame>
  );
}
