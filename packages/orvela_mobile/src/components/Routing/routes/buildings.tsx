import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";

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

function openNewBuilding() {
  const { key } = history.location;
  Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
    const editSchema = await getBuildings()?.getChildSchema();
    if (editSchema && history.location.key === key) history.push("/app/buildings/edit", { editSchema });
  });
}

/** The server has done its part: nobody waits for the new list. */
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
      <BuildingDetails
        model={building}
        openBuildingEdit={(editSchema) => history.push("/app/buildings/edit", { editSchema })}
        onDelete={goBackAndReload}
      />
    ),
  }),
  defineRoute({
    path: "/app/buildings/edit",
    needsInternet: true,
    render: ({ editSchema }) => <BuildingEditPage model={editSchema} onCommit={goBackAndReload} />,
  }),
];
