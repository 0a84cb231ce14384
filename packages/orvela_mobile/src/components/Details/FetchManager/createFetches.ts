import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import type { BaseModel } from "orvela_mobile/models/base_model";
import type { Location } from "orvela_mobile/models/location";

/** Tells a details view which requests are running, and whether to show a spinner or a progress bar. */
export interface BusyState {
  spinnerShown: boolean;
  spinnerMessage: string | undefined;
  progressShown: boolean;
  isFetchingDetails: boolean;
  isFetchingModelAndMaybeDetails: boolean;
}

export const idle: BusyState = {
  spinnerShown: false,
  spinnerMessage: undefined,
  progressShown: false,
  isFetchingDetails: false,
  isFetchingModelAndMaybeDetails: false,
};

export type FetchedModel = Pick<
  BaseModel,
  "hasDetailsLink" | "fetchDetails" | "fetchWithDetails" | "populatePendingRequestsRecursively"
>;

type Operation = () => PromiseLike<unknown>;
type Fetch = Promise<unknown> & { abort?(): void };
type FetchFlag = "isFetchingDetails" | "isFetchingModelAndMaybeDetails";

/**
 * Manages the requests of a details view. `start` returns a function that ends them. Before the start and after the
 * end, nothing is fetched and the state doesn't change, so callers needn't check whether the view is still mounted.
 */
export function createFetches(getModel: () => FetchedModel, update: (change: Partial<BusyState>) => void) {
  const running = new Map<FetchFlag, Fetch>();
  let isStarted = false;
  let holds = 0;
  let releasePolling: (() => void) | undefined;

  const show = (change: Partial<BusyState>) => {
    if (isStarted) update(change);
  };
  const showSpinner = (message?: string) => show({ spinnerShown: true, spinnerMessage: message });
  const hideSpinner = () => show({ spinnerShown: false, spinnerMessage: undefined });
  const showProgress = () => show({ progressShown: true });
  const hideProgress = () => show({ progressShown: false });

  function runPromiseWithSpinner(operation: Operation, message?: string) {
    showSpinner(message);
    settle(operation).then(hideSpinner);
  }

  function runPromiseWithProgress(operation: Operation) {
    showProgress();
    settle(operation).then(hideProgress);
  }

  async function fetchDetails(options: object = {}) {
    await fetchOnce("isFetchingDetails", () => getModel().fetchDetails(options));
  }

  async function fetchModelAndMaybeDetails(options: object = {}) {
    const model = getModel();
    await fetchOnce("isFetchingModelAndMaybeDetails", async () => {
      await model.fetchWithDetails(options);
      model.populatePendingRequestsRecursively();
    });
  }

  /** Starts a request, or waits for a running one of the same kind. */
  async function fetchOnce(flag: FetchFlag, startFetch: () => Fetch) {
    if (!isStarted) return;
    takeHold();
    try {
      const current = running.get(flag);
      if (current) {
        await current;
        return;
      }
      const fetch = startFetch();
      running.set(flag, fetch);
      show({ [flag]: true });
      await settle(() => fetch);
      running.delete(flag);
      show({ [flag]: false });
    } finally {
      releaseHold();
    }
  }

  /** Pauses polling until `releaseHold` has been called as many times as this function. */
  function takeHold() {
    if (holds === 0) releasePolling = holdPolling();
    holds += 1;
  }

  function releaseHold() {
    if (!isStarted) return;
    holds -= 1;
    if (holds === 0) releasePolling?.();
  }

  function refreshSilently() {
    settle(fetchModelAndMaybeDetails);
  }

  /**
   * Fetches the details of the shown device again after the whole building was reloaded, since the building's data
   * don't contain them. The building may be reloaded even while polling is paused.
   */
  async function refreshAfterReload(building: Location) {
    await building.whenListsApplied();
    refreshSilently();
  }

  function start() {
    isStarted = true;
    if (getModel().hasDetailsLink()) {
      runPromiseWithProgress(fetchDetails);
      // Pauses the polling of the building. The replies contain the devices without details and would overwrite the
      // details of this device.
      takeHold();
      Dispatch.on("LOCATION_POLL_TIMER", refreshSilently);
      Dispatch.on("LOCATION_CHANGE", refreshAfterReload);
    }
    return stop;
  }

  function stop() {
    isStarted = false;
    Dispatch.off("LOCATION_POLL_TIMER", refreshSilently);
    Dispatch.off("LOCATION_CHANGE", refreshAfterReload);
    for (const fetch of running.values()) fetch.abort?.();
    if (holds > 0) releasePolling?.();
  }

  const operations = {
    showSpinner,
    hideSpinner,
    showProgress,
    hideProgress,
    runPromiseWithSpinner,
    runPromiseWithProgress,
    fetchDetails,
    fetchModelAndMaybeDetails,
  };
  return { operations, start };
}

/** Waits until the operation has ended, and reports exceptions in the app's code. */
async function settle(operation: Operation) {
  try {
    await operation();
  } catch (failure) {
    ErrorReporter.captureMistake(failure);
  }
}
