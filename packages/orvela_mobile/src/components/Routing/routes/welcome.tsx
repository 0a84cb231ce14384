import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const WelcomePage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/WelcomePage").then((module) => module.WelcomePage),
);

export const routes = [defineRoute({ path: "/welcome", render: () => <WelcomePage /> })];
