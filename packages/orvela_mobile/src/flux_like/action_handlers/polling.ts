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
  /** Whether the user has been told how old the building's data are. */
  isTold?: boolean;
  message?: string;
}

interface Round {
  /** The building that the user has open. Undefined while the list of buildings is shown. */
  openBuilding?: Location;
  /** The number of polls that were due while the current one was running. They were skipped. */
  skippedPolls: number;
}

let timer: NodeJS.Timeout | undefined;
/** Whether a poll is overdue: `pollSoon` has requested it, or it was skipped while polling was disabled. */
let isPollOwed = false;
/**
 * The latest round of polls, which reads one building after the other. Undefined when it has ended. With a slow
 * server, a round can take longer than the polling interval.
 */
let latestRound: Round | undefined;
const pollsInFlight = new Set<PromiseWithAbort<unknown>>();
/** The buildings on the screen whose latest poll has failed. Only the first failure in a row shows its error to the user. */
const outages = new Map<Location, Outage>();
/** The number of failed or skipped polls in a row after which the user is told that the data may be outdated. */
const MOST_FAILURES = 3;
/**
 * If the open building was last loaded more than this many milliseconds ago, such as before a long pause, the user is
 * told so after the first failure.
 */
const OLD = 5 * 60_000;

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
    // Polls as soon as polling is enabled again. After a long edit the dashboard would otherwise show old states.
    isPollOwed = true;
    return;
  }
  const shownLocations = listShownLocations();
  for (const location of outages.keys()) if (!shownLocations.includes(location)) endOutage(location);
  // Fetches the phones and alerts without handling failures, since the next poll fetches them again.
  const phones = Store.session?.get("phones");
  if (phones?.hasUrl() && history?.location.pathname.startsWith("/app/phones")) phones.fetch({ quiet: true });
  const alerts = Store.session?.get("alerts");
  if (alerts?.hasUrl()) alerts.fetch({ quiet: true });
  const round: Round = { openBuilding: Store.appState?.currentLocation ?? undefined, skippedPolls: 0 };
  // Skips this round while the previous one is running. On a slow connection, each would delay the other until both
  // time out.
  if (latestRound && latestRound.openBuilding === round.openBuilding) {
    latestRound.skippedPolls += 1;
    return;
  }
  latestRound = round;
  for (const location of shownLocations) {
    round.skippedPolls = 0;
    // Continues with the next building after a failure, since the next round polls this building again.
    await poll(location, round).catch(ErrorReporter.captureMistake);
    if (isPollingDisabled() || latestRound !== round || !listShownLocations().includes(location)) break;
  }
  if (latestRound === round) latestRound = undefined;
});

/** Polls because the screen may be outdated: at once, or as soon as polling is enabled again. */
export function pollSoon() {
  isPollOwed = true;
  // Ends a round of polls that is still running, since it may have read some buildings too early.
  latestRound = undefined;
  Dispatch("LOCATION_POLL_TIMER");
}

/**
 * Returns the current building. While the list of buildings is shown, returns all buildings whose devices have been
 * loaded.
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
  // biome-ignore lint/style/noRestrictedGlobals: may stop while the app is hidden, since a hidden app needn't poll
  timer = setTimeout(() => {
    // Schedules the next poll first, so that polling continues even if the current poll throws an error.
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

async function poll(location: Location, round: Round) {
  const { session } = Store;
  const fulfilsOwedPoll = isPollOwed;
  const startedAt = Date.now();
  showPollMessage("Poll start.");

  // Fetches with a temporary model, so that the reply can be discarded if the user has started editing meanwhile.
  const request = createCarrier(location.url()).fetch({
    quiet: outages.has(location) || undefined,
    success: (_: unknown, reply: unknown) => checkReply(reply),
  });
  pollsInFlight.add(request);
  request.catch((failure: RequestHandle) => {
    // After a 404 the app loads the session, and polling is disabled meanwhile. If this poll were still owed then, it
    // would follow at once, fail again and load the session again, without end.
    if (fulfilsOwedPoll && failure.status === 404) isPollOwed = false;
    noteFailure(location, failure, round.skippedPolls);
  });
  const reply = (await request.finally(() => pollsInFlight.delete(request))) as ServerReply;
  endOutage(location);
  if (isPollingDisabled() || Store.session !== session) return;

  if (fulfilsOwedPoll) isPollOwed = false;
  showPollMessage(`Poll finish. Took ${Date.now() - startedAt} ms.`);
  if (Store.appState?.currentLocation === location) session?.keepLocationForNextStart(reply);
  const isInDoubt = meetsDoubt(() => request.request.reading.take(() => location.applyPoll(reply)));
  // Polls again if the building has changed during the poll, since the reply may be older than that change.
  if (isInDoubt) pollSoon();
  // Doesn't wait for the rest of a building's first poll, since the next polls would be skipped until then.
  if (!location.get("hasParsedChildCollections"))
    finishFirstPoll(location).catch(ErrorReporter.captureMistake);
}

async function finishFirstPoll(location: Location) {
  await location.whenListsApplied();
  await location.populatePendingRequestsRecursively().catch(() => {});
  Dispatch("LOCATION_POLL_FINISHED");
}

function noteFailure(location: Location, { status, statusText }: RequestHandle, skippedPolls: number) {
  if (statusText === "abort" || Store.isNetworkConnected === false) return;
  if (!listShownLocations().includes(location)) return;
  const outage = outages.get(location) ?? { failures: 0 };
  outages.set(location, outage);
  // Counts the skipped polls too, so that a server that never answers is reported as soon as one that refuses.
  outage.failures += 1 + skippedPolls;
  if (status === 404) {
    // Another user has deleted the building. The session lists the remaining buildings.
    Dispatch("POPULATE_SESSION");
    return;
  }
  const isOpen = Store.appState?.currentLocation === location;
  const isOld = Date.now() - Date.parse(location.loadedAt ?? "") > OLD;
  if (outage.isTold || (outage.failures < MOST_FAILURES && !(isOpen && isOld))) return;
  outage.isTold = true;
  tellAge(location, outage).catch(ErrorReporter.captureException);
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
  if (!outage.message) return;
  Dispatch("SHOW_TOAST", outage.message, true);
  // The user can load the building before the next poll does, by pulling the page down.
  location.once("loaded", () => endOutage(location));
}

function endOutage(location: Location) {
  const message = outages.get(location)?.message;
  if (message) Dispatch("HIDE_TOAST", message);
  outages.delete(location);
}

function showPollMessage(message: string) {
  if (LocalSettings.getShowPolling()) Dispatch("SHOW_TOAST", message);
}
