import { stopAtEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle } from "orvela_mobile/http/request";
import { getTexts } from "ov-components/Locales/getTexts";
import { base_model as texts } from "ov-components/Locales/sections/orvela_mobile/models/base_model";

/** The changes that got no answer. A toast says that their outcome is unknown. */
const doubtful = new Set<string>();

/**
 * Identifies what a request changes. A PUT replaces all earlier ones at its URL. Other requests may create one item
 * each, so their content counts too. The query of a toggle's URL only names the device's earlier state.
 */
function identify({ method, url, body }: RequestHandle) {
  const [path] = url.split("?");
  return method === "PUT" ? path : `${path} ${body}`;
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

http.addHooks({
  complete(request) {
    const reply = request.responseJSON as { success?: unknown } | null | undefined;
    const hasSucceeded = request.status >= 200 && request.status < 300 && reply?.success !== false;
    if (request.isChange && hasSucceeded) endDoubt(request);
  },
});
