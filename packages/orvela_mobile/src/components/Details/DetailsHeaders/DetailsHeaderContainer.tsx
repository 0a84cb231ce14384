import type { Device } from "orvela_mobile/models/device";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** The header that suits what a details page shows. */
export function DetailsHeaderContainer({ model }: { model: Device }) {
  if (model.hasFeature(Thermostat)) return <VantorThermostatHeader model={model} />;
  return null;
}
