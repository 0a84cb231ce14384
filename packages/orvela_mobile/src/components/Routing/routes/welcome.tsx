import { preloadDemoMessage } from "orvela_mobile/components/Commercial/VantorDemoMessage";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { CreatePinEntryPage } from "./appLock";
import { SignInPage } from "./signIn";
import { SignUpPage } from "./signUp";

export const WelcomePage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/WelcomePage").then((module) => {
    // Loads what can be opened from the welcome page.
    preloadDemoMessage();
    SignInPage.preload();
    if (LocalSettings.needsPin()) CreatePinEntryPage.preload();
    SignUpPage.preload();
    return module.WelcomePage;
  }),
);

export const routes = [defineRoute({ path: "/welcome", render: () => <WelcomePage /> })];
