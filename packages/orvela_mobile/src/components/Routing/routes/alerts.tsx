import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const Alerts = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/Alerts").then((module) => module.Alerts),
);

/** Whoever is woken by an alert shall not wait for the code of its page. */
export const preloadAlerts = () => Alerts.preload();

export const routes = [
  defineRoute({ path: "/app/alerts", isPrefix: true, needsInternet: true, render: () => <Alerts /> }),
];
