import { DeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const DeviceSettingsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/DeviceSettingsPage").then((module) => module.DeviceSettingsPage),
);
const DeviceAdvancedInfoPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/DeviceAdvancedInfoPage").then(
    (module) => module.DeviceAdvancedInfoPage,
  ),
);
const OccupancySetpointsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/OccupancySetpointsPage").then(
    (module) => module.OccupancySetpointsPage,
  ),
);
const RuntimeHistoryPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/RuntimeHistoryPage").then((module) => module.RuntimeHistoryPage),
);
const ThermostatScheduleEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatScheduleEditPage").then(
    (module) => module.ThermostatScheduleEditPage,
  ),
);

export const routes = [
  defineRoute({
    path: "/app/devices/details",
    needsInternet: true,
    render: ({ device }) => <DeviceDetails model={device} />,
  }),
  defineRoute({
    path: "/app/devices/settings",
    needsInternet: true,
    render: ({ device }) => <DeviceSettingsPage device={device} />,
  }),
  defineRoute({
    path: "/app/devices/advanced",
    needsInternet: true,
    render: ({ device }) => <DeviceAdvancedInfoPage device={device} />,
  }),
  defineRoute({
    path: "/app/devices/occupancy-setpoints",
    needsInternet: true,
    render: ({ device }) => <OccupancySetpointsPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/runtime-history",
    needsInternet: true,
    render: ({ device }) => <RuntimeHistoryPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/schedule",
    needsInternet: true,
    render: ({ device, schedule }) => <ThermostatScheduleEditPage device={device} schedule={schedule} />,
  }),
];
