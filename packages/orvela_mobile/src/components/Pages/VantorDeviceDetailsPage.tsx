import { createDetailedControlsForDevice } from "orvela_mobile/components/Controls/createDetailedControls";
import { ThermostatModesControl } from "orvela_mobile/components/Controls/Thermostat/ThermostatModesControl";
import { DetailsHeaderContainer } from "orvela_mobile/components/Details/DetailsHeaders/DetailsHeaderContainer";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { DevicePageFrame, type DevicePageProps } from "orvela_mobile/components/Details/DevicePageFrame";
import { createExtrasForDevice } from "orvela_mobile/components/DeviceExtras/createExtrasForDevice";
import { ThermostatFanMode, ThermostatMode } from "orvela_mobile/models/mixins/device_features";
import { isOutOfReach } from "orvela_mobile/models/mixins/device_features/connection";
import { Theme } from "ov-components/Theme";

/** The page of a device in the commercial edition. */
export function VantorDeviceDetailsPage({ model, isDashboard }: DevicePageProps) {
  const hasModes = model.hasFeature(ThermostatMode) || model.hasFeature(ThermostatFanMode);
  const takesModes = hasModes && !isOutOfReach(model);
  return (
    <DevicePageFrame name="VantorDeviceDetailsPage" model={model} isDashboard={isDashboard} hasDemoBanner>
      {(callbacks) => (
        <>
          <DetailsHeaderContainer model={model} />
          <div style={Theme.Styles.column}>
            {createDetailedControlsForDevice(model, callbacks)}
            {takesModes && (
              <DetailsSection>
                <ThermostatModesControl model={model} {...callbacks} />
              </DetailsSection>
            )}
            {createExtrasForDevice(model, callbacks)}
          </div>
        </>
      )}
    </DevicePageFrame>
  );
}
