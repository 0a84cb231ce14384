import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle } from "orvela_mobile/http/request";
import { getTexts } from "ov-components/Locales/getTexts";
import { base_model as texts } from "ov-components/Locales/sections/orvela_mobile/models/base_model";

/** The URL of the latest change that got no answer. A toast says that its outcome is unknown. */
let doubtfulUrl: string | undefined;

/** Tells the user that a change got no answer. The toast leaves when a later change at the same URL has succeeded. */
export function tellLostChange({ url }: RequestHandle) {
  doubtfulUrl = url;
  Dispatch("SHOW_TOAST", getTexts(texts).lostChange);
}

/** Hides the toast about a change that got no answer. Call this if its outcome has become known in another way. */
export function endDoubt({ url }: RequestHandle) {
  if (url !== doubtfulUrl) return;
  doubtfulUrl = undefined;
  Dispatch("HIDE_TOAST", getTexts(texts).lostChange);
}

http.addHooks({
  complete(request) {
    const reply = request.responseJSON as { success?: unknown } | null | undefined;
    const hasSucceeded = request.status >= 200 && request.status < 300 && reply?.success !== false;
    if (request.isChange && hasSucceeded) endDoubt(request);
  },
});
