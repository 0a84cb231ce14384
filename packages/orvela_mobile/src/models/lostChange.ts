import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle } from "orvela_mobile/http/request";
import { getTexts } from "ov-components/Locales/getTexts";
import { base_model as texts } from "ov-components/Locales/sections/orvela_mobile/models/base_model";

/** The changes that got no answer. A toast says that their outcome is unknown. */
const doubtful = new Set<string>();

/**
 * Identifies what a request changes. A PUT and an action of a device replace earlier ones at their URL. Other requests
 * may create one item each, so their content counts too. The query of a toggle's URL only names the device's earlier
 * state.
 */
function identify({ method, url, body, options }: RequestHandle) {
  const [path] = url.split("?");
  return method === "PUT" || "device" in options ? path : `${path} ${body}`;
}

/** Tells the user that a change got no answer. The toast leaves once all such changes have been repeated successfully. */
export function tellLostChange(request: RequestHandle) {
  if (doubtful.size === 0) stopAtEndOfRun(() => doubtful.clear());
  doubtful.add(identify(request));
  Dispatch("SHOW_TOAST", getTexts(texts).lostChange);
}

/** Call this if the outcome of a change that got no answer has become known. Hides the toast after the last one. */
export function endDoubt(request: RequestHandle) {
  if (doubtful.delete(identify(request)) && doubtful.size === 0) {
    Dispatch("HIDE_TOAST", getTexts(texts).lostChange);
  }
}

// Forgets the changes when the user dismisses the toast, so that a later toast doesn't wait for them.
Dispatch.on("HIDE_TOAST", (message) => {
  if (message === getTexts(texts).lostChange) doubtful.clear();
});

http.addHooks({
  complete(request) {
    const reply = request.responseJSON as { success?: unknown } | null | undefined;
    const hasSucceeded = request.status >= 200 && request.status < 300 && reply?.success !== false;
    // What was deleted by the first request is unknown to the server when the request is repeated.
    const isDeleted = request.method === "DELETE" && request.status === 404;
    if (request.isChange && (hasSucceeded || isDeleted)) endDoubt(request);
  },
});
