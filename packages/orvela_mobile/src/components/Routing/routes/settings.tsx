import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { refreshSessionAndReturnToDashboard } from "orvela_mobile/flux_like/action_handlers/session";
import { WelcomePage } from "./welcome";

const LocalSettingsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/LocalSettingsPage").then((module) => module.LocalSettingsPage),
);
const HomeSettings = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/HomeSettings").then((module) => module.HomeSettings),
);
const SupportPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SupportPage").then((module) => module.SupportPage),
);
const OpenSourceLicensePage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/OpenSourceLicensePage").then(
    (module) => module.OpenSourceLicensePage,
  ),
);

/** Loads the code of all pages that can be opened offline. Called while there is a connection. */
export function preloadOfflinePages() {
  LocalSettingsPage.preload();
  SupportPage.preload();
  // Also loads the welcome page, since a log-out opens it.
  WelcomePage.preload();
}

export const routes = [
  defineRoute({
    path: "/app/settings",
    render: () => <LocalSettingsPage refreshLocation={refreshSessionAndReturnToDashboard} />,
  }),
  defineRoute({ path: "/app/settings/home-settings", needsInternet: true, render: () => <HomeSettings /> }),
  defineRoute({ path: "/app/support", render: () => <SupportPage /> }),
  defineRoute({ path: "/app/open-source-license-info", render: () => <OpenSourceLicensePage /> }),
];
