import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { reloadAndGoBack } from "orvela_mobile/components/Routing/reloadAndGoBack";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";

const PhonesPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/PhonesPage").then((module) => module.PhonesPage),
);
const PhoneDetails = makeLoaderComponent(() =>
  import("orvela_mobile/components/Details/PhoneDetails").then((module) => module.PhoneDetails),
);
const PhoneEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/PhoneEditPage").then((module) => module.PhoneEditPage),
);

const getPhones = () => Store.session?.get("phones");

function openNewUser() {
  const { key } = history.location;
  Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
    const editSchema = await getPhones()?.getChildSchema();
    if (editSchema && history.location.key === key) history.push("/app/phones/edit", { editSchema });
  });
}

export const routes = [
  defineRoute({
    path: "/app/phones",
    needsInternet: true,
    render: () => {
      const phones = getPhones();
      return phones && <PhonesPage collection={phones} onNew={openNewUser} />;
    },
  }),
  defineRoute({
    path: "/app/phones/details",
    needsInternet: true,
    render: ({ phone }) => (
      <PhoneDetails
        model={phone}
        openPhoneEdit={(editSchema) => history.push("/app/phones/edit", { editSchema })}
        onDelete={() => reloadAndGoBack(() => getPhones()?.fetch())}
      />
    ),
  }),
  defineRoute({
    path: "/app/phones/edit",
    needsInternet: true,
    render: ({ editSchema }) => (
      <PhoneEditPage model={editSchema} onCommit={() => reloadAndGoBack(() => getPhones()?.fetch())} />
    ),
  }),
];
