import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { refreshLocationAndReturnToDashboard } from "orvela_mobile/flux_like/action_handlers/location";

const KV508EnrollmentWizard = makeLoaderComponent(() =>
  import("orvela_mobile/components/Wizard/KV508EnrollmentWizard").then(
    (module) => module.KV508EnrollmentWizard,
  ),
);

const KV508WifiConfigurationWizard = makeLoaderComponent(() =>
  import("orvela_mobile/components/Wizard/KV508WifiConfigurationWizard").then(
    (module) => module.KV508WifiConfigurationWizard,
  ),
);
const ZephlinEnrollmentWizard = makeLoaderComponent(() =>
  import("orvela_mobile/components/Wizard/ZephlinEnrollmentWizard").then(
    (module) => module.ZephlinEnrollmentWizard,
  ),
);
const ZephlinWifiConfigurationWizard = makeLoaderComponent(() =>
  import("orvela_mobile/components/Wizard/ZephlinWifiConfigurationWizard").then(
    (module) => module.ZephlinWifiConfigurationWizard,
  ),
);
const DeviceEnrollmentPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/DeviceEnrollmentPage").then((module) => module.DeviceEnrollmentPage),
);

export const routes = [
  defineRoute({
    path: "/app/devices/add",
    isPrefix: true,
    needsInternet: true,
    render: () => <DeviceEnrollmentPage onWizardFinish={refreshLocationAndReturnToDashboard} />,
  }),
  defineRoute({
    path: "/app/kv508/enrollment-wizard",
    isPrefix: true,
    render: () => <KV508EnrollmentWizard />,
  }),
  defineRoute({
    path: "/app/kv508/wifi-configuration-wizard",
    isPrefix: true,
    render: () => <KV508WifiConfigurationWizard />,
  }),
  defineRoute({
    path: "/app/zephlin/enrollment-wizard",
    isPrefix: true,
    render: () => <ZephlinEnrollmentWizard />,
  }),
  defineRoute({
    path: "/app/zephlin/wifi-configuration-wizard",
    isPrefix: true,
    render: () => <ZephlinWifiConfigurationWizard />,
  }),
];
