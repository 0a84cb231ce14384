import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const BuildingEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/BuildingEditPage").then((module) => module.BuildingEditPage),
);

export const routes = [
  defineRoute({
    path: "/app/buildings/edit",
    needsInternet: true,
    render: ({ editSchema }) => <BuildingEditPage editSchema={editSchema} />,
  }),
];
