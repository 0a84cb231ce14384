import { HomePage } from "orvela_mobile/components/Pages/HomePage";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { clearHistoryAndPush } from "orvela_mobile/history";

export const routes = [
  defineRoute({
    path: "/app/home",
    needsInternet: true,
    render: () => <HomePage showDeviceAdd={() => clearHistoryAndPush("/app/devices/add")} />,
  }),
];
