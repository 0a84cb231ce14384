import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { refreshLocationAndReturnToDashboard } from "orvela_mobile/flux_like/action_handlers/location";

const CreateGroupPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/CreateGroupPage").then((module) => module.CreateGroupPage),
);
const SchemaEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SchemaEditPage").then((module) => module.SchemaEditPage),
);

export const routes = [
  defineRoute({
    path: "/app/groups/add",
    needsInternet: true,
    render: () => <CreateGroupPage onCommitted={refreshLocationAndReturnToDashboard} />,
  }),
  defineRoute({
    path: "/app/groups/edit",
    needsInternet: true,
    render: ({ editSchema }) => (
      <SchemaEditPage
        schema={editSchema}
        onCommitted={refreshLocationAndReturnToDashboard}
        onDeleted={refreshLocationAndReturnToDashboard}
      />
    ),
  }),
];
