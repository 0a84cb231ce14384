/** Polls the data on the screen at a regular interval, except while the user is editing. */
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { meetsDoubt } from "orvela_mobile/framework/reading";
import { checkReply } from "orvela_mobile/framework/replies";
import { history } from "orvela_mobile/history";
import type { RequestHandle } from "orvela_mobile/http/request";
import { createCarrier } from "orvela_mobile/models/base_model";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Location } from "orvela_mobile/models/location";
import type { PromiseWithAbort } from "orvela_mobile/PromiseWithAbort";
import type { ServerReply } from "orvela_mobile/platforms/types";

const PERIOD = 20_000;
const PERIOD_WHILE_STREAMING = 60_000;
const FAST_PERIOD = 4_000;

interface Outage {
  failures: number;
  message?: string;
}

let timer: NodeJS.Timeout | undefined;
/** Whether `pollSoon` was called and no poll has been completed that started afterwards. */
let isPollOwed = false;
/**
 * The polls that are running, one building after the other. With a slow service this can take longer than the polling
 * interval.
 */
let latestRound: { isOfAll: boolean } | undefined;
const pollsInFlight = new Set<PromiseWithAbort<unknown>>();
/** The buildings that can't be read at the moment. Only the first failure is shown to the user. */
const outages = new WeakMap<Location, Outage>();
/** After so many failures, about a minute, the user is told that the data may be outdated. */
const MOST_FAILURES = 3;

Dispatch.on("SETUP_LOCATION_POLLING", enqueueNextPoll);
Dispatch.on("TEARDOWN_LOCATION_POLLING", () => clearTimeout(timer));

Dispatch.on("DISABLE_LOCATION_POLLING", () => {
  setValueAtPath("locationPolling.disableStack", Store.locationPolling.disableStack + 1);
  for (const poll of pollsInFlight) poll.abort();
});

Dispatch.on("ENABLE_LOCATION_POLLING", () => {
  setValueAtPath("locationPolling.disableStack", Math.max(Store.locationPolling.disableStack - 1, 0));
  if (isPollOwed) pollSoon();
});

Dispatch.on("LOCATION_POLL_TIMER", async () => {
  if (isPollingDisabled()) {
    // Catches up as soon as polling is enabled again. After a long edit the dashboard would otherwise show old
    // states.
    isPollOwed = true;
    return;
  }
  // Failures are ignored, since the next poll reads these lists again.
  const phones = Store.session?.get("phones");
  if (phones?.hasUrl() && history?.location.pathname.startsWith("/app/phones")) phones.fetch({ quiet: true });
  const alerts = Store.session?.get("alerts");
  if (alerts?.hasUrl()) alerts.fetch({ quiet: true });
  const round = { isOfAll: !Store.appState?.currentLocation };
  if (round.isOfAll && latestRound?.isOfAll && !isPollOwed) return;
  latestRound = round;
  for (const location of listShownLocations()) {
    // After a failure the next poll tries again.
    await poll(location).catch(ErrorReporter.captureMistake);
    if (isPollingDisabled() || latestRound !== round || !listShownLocations().includes(location)) break;
  }
  if (latestRound === round) latestRound = undefined;
});

/** Polls as soon as possible because the screen may be outdated: at once, or when the user has stopped editing. */
export function pollSoon() {
  isPollOwed = true;
  Dispatch("LOCATION_POLL_TIMER");
}

/**
 * The current building, or without one all buildings whose contents have been read, since the list of buildings shows
 * them.
 */
function listShownLocations(): Location[] {
  const { appState, session } = Store;
  if (appState?.currentLocation) return [appState.currentLocation];
  return (
    session?.get("locations").filter((location) => location.get("hasParsedChildCollections") === true) ?? []
  );
}

function enqueueNextPoll() {
  clearTimeout(timer);
  const period = LocalSettings.getFastPolling()
    ? FAST_PERIOD
    : LocalSettings.getEventStreamingEnabled()
      ? PERIOD_WHILE_STREAMING
      : PERIOD;
  // biome-ignore lint/style/noRestrictedGlobals: sleeps with the web view; a hidden app need not poll.
  timer = setTimeout(() => {
    // Scheduled first, so that polling continues even if a handler throws.
    enqueueNextPoll();
    Dispatch("LOCATION_POLL_TIMER");
  }, period);
}

function isPollingDisabled(): boolean {
  return (
    Store.isAppPaused ||
    Store.isPlayingVideo ||
    Boolean(Store.appState?.inDemoMode) ||
    isWifiSetupOpen() ||
    Store.locationPolling.disableStack !== 0
  );
}

async function poll(location: Location) {
  const { session } = Store;
  const fulfilsOwedPoll = isPollOwed;
  const startedAt = Date.now();
  showPollMessage("Poll start.");

  // A temporary instance makes the request, so that the reply is only applied if the user isn't editing by then.
  const request = createCarrier(location.url()).fetch({
    quiet: outages.has(location) || undefined,
    success: (_: unknown, reply: unknown) => checkReply(reply),
  });
  pollsInFlight.add(request);
  request.catch((failure: RequestHandle) => noteFailure(location, failure));
  const reply = (await request.finally(() => pollsInFlight.delete(request))) as ServerReply;
  endOutage(location);
  if (isPollingDisabled() || Store.session !== session) return;

  if (fulfilsOwedPoll) isPollOwed = false;
  showPollMessage(`Poll finish. Took ${Date.now() - startedAt} ms.`);
  if (Store.appState?.currentLocation === location) session?.keepLocationForNextStart(reply);
  const isInDoubt = meetsDoubt(() => request.request.reading.take(() => location.applyPoll(reply)));
  // The building has changed during the poll. Only another poll can tell whether the reply is from before that
  // change.
  if (isInDoubt) pollSoon();
  if (location.get("hasParsedChildCollections")) return;
  await location.whenListsApplied();
  await location.populatePendingRequestsRecursively().catch(() => {});
  Dispatch("LOCATION_POLL_FINISHED");
}

function noteFailure(location: Location, { status, statusText }: RequestHandle) {
  if (statusText === "abort" || Store.isNetworkConnected === false) return;
  const outage = outages.get(location) ?? { failures: 0 };
  outages.set(location, outage);
  outage.failures += 1;
  // Another user has deleted the building. The session lists the remaining ones.
  if (status === 404 && outage.failures === 1) Dispatch("POPULATE_SESSION");
  if (outage.failures === MOST_FAILURES) tellAge(location, outage).catch(ErrorReporter.captureException);
}

/**
 * Tells the user that the building couldn't be loaded for a while, since all states on the screen may be wrong. The
 * toast stays until the user closes it or the building has been loaded.
 */
async function tellAge(location: Location, outage: Outage) {
  const isRunOver = watchForEndOfRun();
  const { describeAge } = await import("./describeAge");
  if (isRunOver() || outages.get(location) !== outage) return;
  outage.message = describeAge(location);
  if (outage.message) Dispatch("SHOW_TOAST", outage.message, true);
}

function endOutage(location: Location) {
  const message = outages.get(location)?.message;
  if (message) Dispatch("HIDE_TOAST", message);
  outages.delete(location);
}

function showPollMessage(message: string) {
  if (LocalSettings.getShowPolling()) Dispatch("SHOW_TOAST", message);
}
