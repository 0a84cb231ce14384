import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { reloadAndGoBack } from "orvela_mobile/components/Routing/reloadAndGoBack";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";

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

const openEdit = (editSchema: Schema) => history.push("/app/phones/edit", { editSchema });
const openNewUser = () => openOnceRead(() => getPhones()?.getChildSchema(), openEdit);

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
        openPhoneEdit={openEdit}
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
