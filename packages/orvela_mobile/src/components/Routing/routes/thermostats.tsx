import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const ThermostatAlertsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatAlertsPage").then((module) => module.ThermostatAlertsPage),
);
const ThermostatFaultAlertsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatFaultAlertsPage").then(
    (module) => module.ThermostatFaultAlertsPage,
  ),
);
const ThermostatHighLowAlertsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatHighLowAlertsPage").then(
    (module) => module.ThermostatHighLowAlertsPage,
  ),
);
const ThermostatHumidityAlertsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ThermostatHumidityAlertsPage").then(
    (module) => module.ThermostatHumidityAlertsPage,
  ),
);
const OtherTemperatureAlertsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/OtherTemperatureAlertsPage").then(
    (module) => module.OtherTemperatureAlertsPage,
  ),
);
const BinaryInputAlertPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/BinaryInputAlertPage").then((module) => module.BinaryInputAlertPage),
);
const PinAccessPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/PinAccessPage").then((module) => module.PinAccessPage),
);
const AccessRestrictionPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/AccessRestrictionPage").then(
    (module) => module.AccessRestrictionPage,
  ),
);

/** The routes of settings pages that only commercial thermostats have: alerts and access to the keypad. */
export const routes = [
  defineRoute({
    path: "/app/devices/thermostat-alerts",
    needsInternet: true,
    render: ({ device }) => <ThermostatAlertsPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/thermostat-alerts/fault",
    needsInternet: true,
    render: ({ device }) => <ThermostatFaultAlertsPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/thermostat-alerts/highlowfault",
    needsInternet: true,
    render: ({ device }) => <ThermostatHighLowAlertsPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/thermostat-alerts/humidityfault",
    needsInternet: true,
    render: ({ device }) => <ThermostatHumidityAlertsPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/thermostat-alerts/othertemperature",
    needsInternet: true,
    render: ({ device, giValue }) => <OtherTemperatureAlertsPage model={device} giValue={giValue} />,
  }),
  defineRoute({
    path: "/app/devices/thermostat-alerts/binaryinputalert",
    needsInternet: true,
    render: ({ device, giValue }) => <BinaryInputAlertPage model={device} giValue={giValue} />,
  }),
  defineRoute({
    path: "/app/devices/pin-access",
    needsInternet: true,
    render: ({ device }) => <PinAccessPage model={device} />,
  }),
  defineRoute({
    path: "/app/devices/access-restriction",
    needsInternet: true,
    render: ({ device }) => <AccessRestrictionPage model={device} />,
  }),
];
