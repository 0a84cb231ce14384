/** Where the demo is offered, this is loaded: its buildings need not weigh on every start. */
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { AppState } from "orvela_mobile/models/app_state";
import { CommercialDemoSession } from "orvela_mobile/models/commercial_demo_session";
import { DemoSession } from "orvela_mobile/models/demo_session";
import { PlatformInterface } from "orvela_mobile/platform";

Dispatch.on("APP_ENTER_DEMO_MODE", () => {
  PlatformInterface.sendGoogleAnalyticsEvent("Dispatch", "APP_ENTER_DEMO_MODE");
  Store.appState?.stopListening();
  setValueAtPath("appState", new AppState({ inDemoMode: true, isFirstVisit: true }));
  setValueAtPath("session", Environment.isCommercial() ? new CommercialDemoSession() : new DemoSession());
  Dispatch("POPULATE_SESSION");
  setValueAtPath("demoModeEvents", {});
  clearHistoryAndPush("/");
});
