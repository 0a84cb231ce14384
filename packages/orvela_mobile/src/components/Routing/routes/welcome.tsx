import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { SignInPage } from "./signIn";

export const WelcomePage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/WelcomePage").then((module) => {
    // Where most people go from here.
    SignInPage.preload();
    return module.WelcomePage;
  }),
);

export const routes = [defineRoute({ path: "/welcome", render: () => <WelcomePage /> })];
