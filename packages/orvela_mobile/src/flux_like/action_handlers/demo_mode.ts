/** Starts the demo. Loaded only by pages that offer it, since its data would make every start slower. */
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { AppState } from "orvela_mobile/models/app_state";
import { CommercialDemoSession } from "orvela_mobile/models/commercial_demo_session";
import { DemoSession } from "orvela_mobile/models/demo_session";
import { PlatformInterface } from "orvela_mobile/platform";
import "./demo_events";
import { beginRun, changeUser } from "./user";

Dispatch.on("APP_ENTER_DEMO_MODE", () => {
  PlatformInterface.sendGoogleAnalyticsEvent("Dispatch", "APP_ENTER_DEMO_MODE");
  changeUser({
    begin() {
      beginRun(
        new AppState({ inDemoMode: true, isFirstVisit: true }),
        Environment.isCommercial() ? new CommercialDemoSession() : new DemoSession(),
      );
      Dispatch("POPULATE_SESSION");
    },
  });
});
