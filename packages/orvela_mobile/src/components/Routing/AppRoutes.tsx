import { MainMenu } from "orvela_mobile/components/MainMenu";
import { DrawerRevealerProvider } from "orvela_mobile/components/TopBar/DrawerRevealer";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { AppContainer } from "ov-components/AppContainer";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { useEffect, useState } from "react";
import { Redirect } from "./Redirect";
import { defineRoute } from "./route";
import { preloadAlerts } from "./routes/alerts";
import { preloadOfflinePages } from "./routes/settings";
import { appRoutes } from "./routeTable";
import { SwitchWith404 } from "./SwitchWith404";

const routes = [
  defineRoute({ path: "/app", render: () => <Redirect chooseTarget={enterDashboard} /> }),
  ...appRoutes,
];

/** How long to wait before other pages are preloaded, in milliseconds. The building is loaded during this time. */
const PRELOAD_DELAY = 3000;

/** The frame of the signed-in app: the page, and the main menu in a drawer. */
export function AppRoutes() {
  const [isDrawerRequested, setIsDrawerRequested] = useState(false);
  const isPlayingVideo = useStore("isPlayingVideo");
  const closeDrawer = () => setIsDrawerRequested(false);
  useEffect(() => {
    const preloading = enqueueIn(() => {
      preloadOfflinePages();
      preloadAlerts();
    }, PRELOAD_DELAY);
    return () => cancelEnqueued(preloading);
  }, []);

  return (
    <DrawerRevealerProvider onDrawerRevealerTap={() => setIsDrawerRequested((isRequested) => !isRequested)}>
      <AppContainer
        drawerChildren={<MainMenu onItemSelected={closeDrawer} />}
        isDrawerRequested={isDrawerRequested}
        fullscreen={isPlayingVideo}
        onDrawerClose={closeDrawer}
      >
        <SwitchWith404 routes={routes} />
      </AppContainer>
    </DrawerRevealerProvider>
  );
}

function enterDashboard() {
  if (Store.sonavik.listenOnStartupPending) Dispatch("START_SONAVIK_LISTENER_FROM_STARTUP");
  return "/app/home" as const;
}
