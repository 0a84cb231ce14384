import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";

const BuildingsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/BuildingsPage").then((module) => module.BuildingsPage),
);
const BuildingDetails = makeLoaderComponent(() =>
  import("orvela_mobile/components/Details/BuildingDetails").then((module) => module.BuildingDetails),
);
const BuildingEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/BuildingEditPage").then((module) => module.BuildingEditPage),
);

const getBuildings = () => Store.session?.get("locations");

const openEdit = (editSchema: Schema) => history.push("/app/buildings/edit", { editSchema });
const openNewBuilding = () => openOnceRead(() => getBuildings()?.getChildSchema(), openEdit);

/** Goes back to the previous page without waiting until the list of buildings is updated. */
function goBackAndReload() {
  Dispatch("POPULATE_SESSION");
  history.goBack();
}

export const routes = [
  defineRoute({
    path: "/app/buildings",
    needsInternet: true,
    render: () => {
      const buildings = getBuildings();
      return buildings && <BuildingsPage collection={buildings} onNew={openNewBuilding} />;
    },
  }),
  defineRoute({
    path: "/app/buildings/details",
    needsInternet: true,
    render: ({ building }) => (
      <BuildingDetails model={building} openBuildingEdit={openEdit} onDelete={goBackAndReload} />
    ),
  }),
  defineRoute({
    path: "/app/buildings/edit",
    needsInternet: true,
    render: ({ editSchema }) => <BuildingEditPage model={editSchema} onCommit={goBackAndReload} />,
  }),
];
