import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

const Alerts = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/Alerts").then((module) => module.Alerts),
);

export const routes = [
  defineRoute({ path: "/app/alerts", isPrefix: true, needsInternet: true, render: () => <Alerts /> }),
];
