/** Checks the connection by pinging the server, more often while the server doesn't answer. */
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { Store } from "orvela_mobile/flux_like/store";
import { http, type Pending } from "orvela_mobile/http/client";
import type { RequestHandle } from "orvela_mobile/http/request";
import { LocalSettings } from "orvela_mobile/models/local_settings";

const PERIOD_WHILE_CONNECTED = 10_000;
const PERIOD_WHILE_DOWN = 2_000;
/**
 * How long to wait for the reply to a ping, in milliseconds. A ping needs two round trips, since the browser sends a
 * CORS preflight for each new URL.
 */
const PING_TIMEOUT = 9_000;

let timer: NodeJS.Timeout | undefined;
/** The pings that haven't been answered yet. There may be several while the connection is lost. */
const pings = new Set<Pending<string>>();

Dispatch.on("INIT_CONNECTION_TRACKING", () => Dispatch("CHECK_NETWORK_STATUS"));

Dispatch.on("CHECK_NETWORK_STATUS", async () => {
  if (!shouldCheck()) return enqueueNextCheck(Store.isNetworkConnected);
  // Schedules the next ping without waiting for this one. A ping that was sent without a connection, as in a lift,
  // may never be answered.
  enqueueNextCheck(false);
  const isConnected = await ping();
  if (!shouldCheck() || isConnected === undefined) return;
  Dispatch(isConnected ? "NETWORK_CONNECTION_UP" : "NETWORK_CONNECTION_DOWN");
  if (isConnected) enqueueNextCheck(true);
});

/** Whether the server has answered, or undefined if the ping was aborted. */
async function ping(): Promise<boolean | undefined> {
  const url = `${LocalSettings.getHost()}/rack_pinger?${Date.now()}`;
  const sent = http.send<string>({ url, dataType: "text", timeout: PING_TIMEOUT, quiet: true });
  pings.add(sent);
  try {
    await sent;
    // Aborts all other pings, since a late failure would wrongly count as a lost connection.
    for (const other of pings) other.abort();
    return true;
  } catch (request) {
    return (request as RequestHandle).statusText === "abort" ? undefined : false;
  } finally {
    pings.delete(sent);
  }
}

function shouldCheck(): boolean {
  return !(
    Store.isAppPaused ||
    Store.isPlayingVideo ||
    isWifiSetupOpen() ||
    Store.currentlyPollingEnrollmentStatus ||
    Environment.isTestRunner() ||
    Store.appState?.inDemoMode
  );
}

function enqueueNextCheck(isConnected: boolean | undefined) {
  clearTimeout(timer);
  const period = isConnected ? PERIOD_WHILE_CONNECTED : PERIOD_WHILE_DOWN;
  // biome-ignore lint/style/noRestrictedGlobals: may stop while the app is hidden, since a resume checks at once
  timer = setTimeout(() => Dispatch("CHECK_NETWORK_STATUS"), period);
}
