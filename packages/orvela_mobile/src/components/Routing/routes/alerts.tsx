import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const Alerts = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/Alerts").then((module) => module.Alerts),
);

/** Loads the page for alerts in advance, so that it opens quickly after a push notification. */
export const preloadAlerts = () => Alerts.preload();

export const routes = [
  defineRoute({ path: "/app/alerts", isPrefix: true, needsInternet: true, render: () => <Alerts /> }),
];
