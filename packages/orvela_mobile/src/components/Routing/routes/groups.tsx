import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { getPendingPromiseForRefreshLocationAndReturnToDashboard } from "orvela_mobile/flux_like/action_handlers/location";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";

const CreateGroupPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/CreateGroupPage").then((module) => module.CreateGroupPage),
);
const SchemaEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SchemaEditPage").then((module) => module.SchemaEditPage),
);

function returnToDashboard() {
  Dispatch("REFRESH_LOCATION_AND_RETURN_TO_DASHBOARD");
  return getPendingPromiseForRefreshLocationAndReturnToDashboard();
}

export const routes = [
  defineRoute({
    path: "/app/groups/add",
    needsInternet: true,
    render: () => <CreateGroupPage onCommitted={returnToDashboard} />,
  }),
  defineRoute({
    path: "/app/groups/edit",
    needsInternet: true,
    render: ({ editSchema }) => (
      <SchemaEditPage schema={editSchema} onCommitted={returnToDashboard} onDeleted={returnToDashboard} />
    ),
  }),
];
