import "orvela_mobile/flux_like/action_handlers/all";
import "orvela_mobile/flux_like/action_handlers/demo_mode";
import "orvela_mobile/styl/app.css";
import { App } from "orvela_mobile/components/App";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { mountView } from "orvela_mobile/start/mountView";

Dispatch.on("APP_MOUNT_VIEW", () => mountView(<App />));

/** Starts the whole app in the test's page. Call it once in a test file, since the app has a single React root. */
export const launchApp = () => Dispatch("APP_LAUNCH");
