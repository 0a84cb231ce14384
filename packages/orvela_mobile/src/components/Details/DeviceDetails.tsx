import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { Environment } from "orvela_mobile/environment";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Device } from "orvela_mobile/models/device";
import { Group, Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DevicePageProps } from "./DevicePageFrame";

const GroupDetailsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/GroupDetailsPage").then((module) => module.GroupDetailsPage),
);
const MultiZoneThermostatDetailsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/MultiZoneThermostatDetailsPage").then(
    (module) => module.MultiZoneThermostatDetailsPage,
  ),
);
const VantorDeviceDetailsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/VantorDeviceDetailsPage").then(
    (module) => module.VantorDeviceDetailsPage,
  ),
);
const ThermostatDetailsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatDetailsPage").then(
    (module) => module.ThermostatDetailsPage,
  ),
);
const DeviceDetailsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/DeviceDetailsPage").then((module) => module.DeviceDetailsPage),
);

/** Loads the pages for devices in advance, since most taps on a dashboard open such a page. */
export const preloadDeviceDetails = () => {
  if (Environment.isCommercial()) return VantorDeviceDetailsPage.preload();
  return Promise.all([ThermostatDetailsPage.preload(), DeviceDetailsPage.preload()]);
};

/**
 * The page of any device. Each change of the device renders the whole page again from here, so components below must
 * not use `memo`.
 */
export function DeviceDetails(props: DevicePageProps) {
  const { model } = props;
  useChanges(model, "change");
  const DetailsPage = chooseDetailsPage(model);
  // The key mounts a new page when another device is shown, since the route stays the same.
  return <DetailsPage key={model.cid} {...props} />;
}

function chooseDetailsPage(device: Device) {
  const isThermostat = device.hasFeature(Thermostat);
  if (device.hasFeature(Group)) return isThermostat ? MultiZoneThermostatDetailsPage : GroupDetailsPage;
  if (Environment.isCommercial()) return VantorDeviceDetailsPage;
  return isThermostat ? ThermostatDetailsPage : DeviceDetailsPage;
}
