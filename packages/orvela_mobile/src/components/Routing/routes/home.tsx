import { HomePage } from "orvela_mobile/components/Pages/HomePage";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { clearHistoryAndPush } from "orvela_mobile/history";

const showDeviceAdd = () => clearHistoryAndPush("/app/devices/add");

export const routes = [
  defineRoute({
    path: "/app/home",
    needsInternet: true,
    render: () => <HomePage showDeviceAdd={showDeviceAdd} />,
  }),
];
