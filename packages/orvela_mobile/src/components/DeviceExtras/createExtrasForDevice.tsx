import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";
import { VantorOccupancyMode } from "orvela_mobile/models/mixins/device_features";
import type { ComponentType } from "react";
import type { ExtraProps } from "./ExtraProps";
import { VantorGenericInputExtra } from "./VantorGenericInputExtra";
import { VantorOccupancyModeExtra } from "./VantorOccupancyModeExtra";

interface Extra {
  name: string;
  Component: ComponentType<ExtraProps>;
  suits(device: Device): boolean;
}

/** In the order in which they stand on the page. */
const extras: Extra[] = [
  {
    name: "VantorOccupancyModeExtra",
    Component: VantorOccupancyModeExtra,
    suits: (device) => device.hasFeature(VantorOccupancyMode),
  },
  { name: "VantorGenericInputExtra", Component: VantorGenericInputExtra, suits: () => true },
];

/** The sections that a device's features add to its page, below the controls. */
export function createExtrasForDevice(device: Device, callbacks: BusyCallbacks) {
  return extras
    .filter(({ suits }) => suits(device))
    .map(({ name, Component }) => <Component key={name} model={device} {...callbacks} />);
}
