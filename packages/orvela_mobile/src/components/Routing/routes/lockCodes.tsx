import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const UserCodes = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/UserCodes").then((module) => module.UserCodes),
);
const TemporaryCodeEdit = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/TemporaryCodeEdit").then((module) => module.TemporaryCodeEdit),
);

export const routes = [
  defineRoute({
    path: "/app/devices/user-codes",
    isPrefix: true,
    needsInternet: true,
    render: ({ device }) => <UserCodes model={device} />,
  }),
  defineRoute({
    path: "/app/devices/temporary-code-edit",
    needsInternet: true,
    render: ({ device }) => <TemporaryCodeEdit model={device} />,
  }),
];
