/** Runs the app without its screens against the local server, for tests of models and action handlers. */
import { type LocalServer, startLocalServer } from "local_server/server";
import * as ajaxHooks from "orvela_mobile/ajax_hooks";
import { receiveMessages } from "orvela_mobile/components/Toaster/addMessage";
import "orvela_mobile/flux_like/action_handlers/all";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { setHistory } from "orvela_mobile/history";
import { createHistory } from "orvela_mobile/history/createHistory";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Location } from "orvela_mobile/models/location";
import { Session } from "orvela_mobile/models/session";
import { afterEach, beforeEach } from "vitest";

interface SignedInRun {
  server: LocalServer;
  toasts: string[];
  /** The building that is open. */
  getLocation(): Location;
  /** Returns "METHOD /path" for each request since `takeRequests` was last called. */
  takeRequests(): string[];
}

/** Signs in before each test. Unless `isLoaded` is false, also waits until the building is loaded. */
export function prepareSignedInRun({ isLoaded = true } = {}): SignedInRun {
  const run = { toasts: [] as string[] } as SignedInRun;
  let stopToasts: () => void;

  beforeEach(async () => {
    ajaxHooks.init();
    run.server = await startLocalServer();
    run.toasts.length = 0;
    stopToasts = receiveMessages((message) => run.toasts.push(message));
    const { host, mobile_id, api_key } = run.server.admitPhone();
    LocalSettings.setHost(host);
    LocalSettings.setMobileIdAndApiKey(mobile_id, api_key);

    resetStore();
    setHistory(createHistory());
    setValueAtPath("appState", new AppState());
    setValueAtPath("session", new Session());
    if (!isLoaded) return;
    await Store.session?.populate();
    await run.getLocation().whenListsApplied();
    run.server.requests.length = 0;
  });

  afterEach(async () => {
    run.server.behave();
    Dispatch("APP_LOG_OUT");
    stopToasts();
    await run.server.close();
  });

  run.getLocation = () => Store.appState?.currentLocation as Location;
  run.takeRequests = () => run.server.requests.splice(0).map(({ method, path }) => `${method} ${path}`);
  return run;
}
