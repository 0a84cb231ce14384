import type { Device } from "orvela_mobile/models/device";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { DefaultDeviceHeader } from "./DefaultDeviceHeader";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** The header that suits what a details page shows. */
export function DetailsHeaderContainer({ model }: { model: Device }) {
  return model.hasFeature(Thermostat) ? (
    <VantorThermostatHeader model={model} />
  ) : (
    <DefaultDeviceHeader model={model} />
  );
}
