import { HomePage } from "orvela_mobile/components/Pages/HomePage";
import { hasPage } from "orvela_mobile/components/Routing/hasPage";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { clearHistoryAndPush } from "orvela_mobile/history";

const showDeviceAdd = () => clearHistoryAndPush("/app/devices/add");

export const routes = [
  defineRoute({
    path: "/app/home",
    needsInternet: true,
    render: () => <HomePage showDeviceAdd={hasPage("/app/devices/add") ? showDeviceAdd : undefined} />,
  }),
];
