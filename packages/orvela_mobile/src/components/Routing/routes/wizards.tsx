import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const KV508EnrollmentWizard = makeLoaderComponent(() =>
  import("orvela_mobile/components/Wizard/KV508EnrollmentWizard").then(
    (module) => module.KV508EnrollmentWizard,
  ),
);

export const routes = [
  defineRoute({
    path: "/app/kv508/enrollment-wizard",
    isPrefix: true,
    render: () => <KV508EnrollmentWizard />,
  }),
];
