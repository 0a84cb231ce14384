import { CurrentLocationCollectionProvider } from "orvela_mobile/components/CurrentLocationCollectionProvider";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { reloadAndGoBack } from "orvela_mobile/components/Routing/reloadAndGoBack";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { history } from "orvela_mobile/history";
import type { Automation } from "orvela_mobile/models/automation";
import type { AutomationCollection } from "orvela_mobile/models/automation_collection";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import type { ReactNode } from "react";

const AutomationsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/AutomationsPage").then((module) => module.AutomationsPage),
);
const AutomationDetails = makeLoaderComponent(() =>
  import("orvela_mobile/components/Details/AutomationDetails").then((module) => module.AutomationDetails),
);
const AutomationEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/AutomationEditPage").then((module) => module.AutomationEditPage),
);

const withAutomations = (render: (automations: AutomationCollection) => ReactNode) => (
  <CurrentLocationCollectionProvider collectionName="automations" debounceAmount={200}>
    {render}
  </CurrentLocationCollectionProvider>
);

const openEdit = (editSchema: ScratchPad, automation?: Automation) =>
  history.push("/app/automations/edit", { editSchema, automation });

/** The routes of the pages for automations. No menu entry or other page opens the list of automations. */
export const routes = [
  defineRoute({
    path: "/app/automations",
    needsInternet: true,
    render: () =>
      withAutomations((automations) => (
        <AutomationsPage collection={automations} openAutomationEdit={openEdit} />
      )),
  }),
  defineRoute({
    path: "/app/automations/details",
    needsInternet: true,
    render: ({ automation }) =>
      withAutomations((automations) => (
        <AutomationDetails
          model={automation}
          openAutomationEdit={(editSchema) => openEdit(editSchema, automation)}
          onDelete={() => reloadAndGoBack(() => automations.fetch())}
        />
      )),
  }),
  defineRoute({
    path: "/app/automations/edit",
    needsInternet: true,
    render: ({ editSchema, automation }) =>
      withAutomations((automations) => (
        <AutomationEditPage
          model={editSchema}
          onCommit={() => {
            const name = editSchema.get("name");
            // Sets the automation's new name, in case the list of automations can't be loaded again. The switch
            // "Enabled" also sends the name and would otherwise restore the old name.
            if (typeof name === "string") automation?.set({ name });
            return reloadAndGoBack(() => automations.fetch());
          }}
        />
      )),
  }),
];
