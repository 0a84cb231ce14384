import { watchForEndOfRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { RequestHandle } from "orvela_mobile/http/request";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { pollSoon } from "./polling";

const LISTS_PATIENCE = 10_000;
const NEXT_TRY = 1000;

/**
 * Loads new data and waits until the current building contains it. Never rejects, since callers show a blocking spinner
 * meanwhile. Resolves with false if the request was aborted or the user has signed out.
 */
export async function refresh(load: () => PromiseLike<unknown>): Promise<boolean> {
  const isRunOver = watchForEndOfRun();
  try {
    await load();
    await Promise.race([Store.appState?.currentLocation?.whenListsApplied(), sleep(LISTS_PATIENCE)]);
  } catch (failure) {
    ErrorReporter.captureMistake(failure);
    if (failure instanceof RequestHandle && failure.statusText === "abort") return false;
    // Polls soon, since the next regular poll may be a minute away, and new devices would be missing until then.
    enqueueIn(() => {
      if (!isRunOver()) pollSoon();
    }, NEXT_TRY);
  }
  return !isRunOver();
}

/** Opens the dashboard, except if the app was locked during the refresh. */
export function returnToDashboard() {
  if (Store.appState?.userAuthenticated) clearHistoryAndPush("/app/home");
}
