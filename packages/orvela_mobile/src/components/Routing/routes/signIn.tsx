import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const SignInPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SignInPage").then((module) => module.SignInPage),
);

export const routes = [defineRoute({ path: "/signin", render: () => <SignInPage /> })];
