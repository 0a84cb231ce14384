import { EmptyDashboardFrame } from "orvela_mobile/components/Dashboard/EmptyDashboardFrame";
import { Button } from "ov-components/Button";
import { NoDevicesPageCommercial as texts } from "ov-components/Locales/sections/orvela_mobile/NoDevicesPageCommercial";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";

interface NoDevicesPageCommercialProps {
  title: string;
  showDeviceAdd: () => void;
  /** The name of the building in the texts. The default is the page's title. */
  buildingName?: string;
}

/** The dashboard of a building without devices. */
export function NoDevicesPageCommercial({
  title,
  showDeviceAdd,
  buildingName = title,
}: NoDevicesPageCommercialProps) {
  const { noStatsEnrolledYetTemplate, tapEnrollCallToActionTemplate, enrollNewDevicebutton } =
    useTexts(texts);
  return (
    <EmptyDashboardFrame name="NoDevicesPageCommercial" title={title}>
      <p>{template(noStatsEnrolledYetTemplate, { title: buildingName })}</p>
      <p>{template(tapEnrollCallToActionTemplate, { title: buildingName })}</p>
      <div style={{ textAlign: "center" }}>
        <Button theme="important" onTap={showDeviceAdd}>
          {enrollNewDevicebutton}
        </Button>
      </div>
    </EmptyDashboardFrame>
  );
}
