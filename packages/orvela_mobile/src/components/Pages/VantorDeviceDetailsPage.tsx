import { VantorDemoBanner } from "orvela_mobile/components/Commercial/VantorDemoBanner";
import { DetailsHeaderContainer } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderContainer";
import { createExtrasForDevice } from "orvela_mobile/components/DeviceExtras/createExtrasForDevice";
import { DevicePageFrame, type DevicePageProps } from "./DevicePageFrame";

/** The details of any single device in the commercial edition. */
export function VantorDeviceDetailsPage({ model, isDashboard }: DevicePageProps) {
  return (
    <DevicePageFrame
      name="VantorDeviceDetailsPage"
      model={model}
      isDashboard={isDashboard}
      banner={<VantorDemoBanner />}
    >
      {(callbacks) => (
        <>
          <DetailsHeaderContainer model={model} />
          {createExtrasForDevice(model, callbacks)}
        </>
      )}
    </DevicePageFrame>
  );
}
