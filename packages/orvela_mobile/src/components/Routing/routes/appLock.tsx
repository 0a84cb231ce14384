import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const CreatePinEntryPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/CreatePinEntryPage").then((module) => module.CreatePinEntryPage),
);
export const ValidatePinEntryPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ValidatePinEntryPage").then((module) => module.ValidatePinEntryPage),
);

export const routes = [
  defineRoute({ path: "/pin-entry/create", render: (state) => <CreatePinEntryPage {...state} /> }),
  defineRoute({ path: "/pin-entry/validate", render: () => <ValidatePinEntryPage /> }),
];
