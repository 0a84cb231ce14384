import { Environment } from "orvela_mobile/environment";
import type { Device } from "orvela_mobile/models/device";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { DefaultDeviceHeader } from "./DefaultDeviceHeader";
import { ThermostatHeader } from "./ThermostatHeader";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** The header that suits what a details page shows. */
export function DetailsHeaderContainer({ model }: { model: Device }) {
  if (!model.hasFeature(Thermostat)) return <DefaultDeviceHeader model={model} />;
  return Environment.isCommercial() ? (
    <VantorThermostatHeader model={model} />
  ) : (
    <ThermostatHeader model={model} />
  );
}
