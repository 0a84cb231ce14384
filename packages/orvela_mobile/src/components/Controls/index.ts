/** Which control goes with which feature of a device. A new control needs a line here and nothing else. */
import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import { Thermostat } from "orvela_mobile/components/Controls/Thermostat";
import type { Device } from "orvela_mobile/models/device";
import * as features from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { ComponentType } from "react";

interface CatalogueEntry {
  name: string;
  Control: ComponentType<ControlProps>;
  isFor: (device: Device) => boolean;
}

/** In the order in which a details page shows them; a tile has room for the first one only. */
export const deviceControls: readonly CatalogueEntry[] = [
  control("Thermostat", features.Thermostat, Thermostat, (device) => !device.isGroup()),
];

/** The control is only drawn for devices that have the feature, and can rely on what it brings. */
function control<F extends Feature>(
  name: string,
  feature: F,
  Control: ComponentType<ControlProps<DeviceWith<F>>>,
  isFor: (device: DeviceWith<F>) => boolean = () => true,
): CatalogueEntry {
  return {
    name,
    Control: Control as ComponentType<ControlProps<never>> as ComponentType<ControlProps>,
    isFor: (device) => device.hasFeature(feature) && isFor(device as DeviceWith<F>),
  };
}
