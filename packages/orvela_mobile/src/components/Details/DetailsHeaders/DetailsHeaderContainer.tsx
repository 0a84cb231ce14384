import { Environment } from "orvela_mobile/environment";
import { Automation } from "orvela_mobile/models/automation";
import type { Device } from "orvela_mobile/models/device";
import { Location } from "orvela_mobile/models/location";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { Phone } from "orvela_mobile/models/phone";
import { AutomationHeader } from "./AutomationHeader";
import { BuildingHeader } from "./BuildingHeader";
import { DefaultDeviceHeader } from "./DefaultDeviceHeader";
import { PhoneHeader } from "./PhoneHeader";
import { ThermostatHeader } from "./ThermostatHeader";
import { VantorThermostatHeader } from "./VantorThermostatHeader";

/** Chooses the header for the model of a details page. */
export function DetailsHeaderContainer({ model }: { model: Automation | Device | Phone | Location }) {
  if (model instanceof Automation) return <AutomationHeader model={model} />;
  if (model instanceof Phone) return <PhoneHeader model={model} />;
  if (model instanceof Location) return <BuildingHeader model={model} />;
  if (!model.hasFeature(Thermostat)) return <DefaultDeviceHeader model={model} />;
  return Environment.isCommercial() ? (
    <VantorThermostatHeader model={model} />
  ) : (
    <ThermostatHeader model={model} />
  );
}
