import { DeviceDetails } from "orvela_mobile/components/Details/DeviceDetails";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const routes = [
  defineRoute({
    path: "/app/devices/details",
    needsInternet: true,
    render: ({ device }) => <DeviceDetails model={device} />,
  }),
];
