import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { RequestHandle } from "orvela_mobile/http/request";
import type { Schema } from "orvela_mobile/models/schema";
import {
  type FieldErrors,
  readServerFieldErrors,
  toastErrorsWithoutField,
} from "orvela_mobile/serverFieldErrors";
import { getTexts } from "ov-components/Locales/getTexts";
import { base_model as texts } from "ov-components/Locales/sections/orvela_mobile/models/base_model";

/** The forms whose last submission got no reply. A toast then says that the outcome is unknown. */
const unanswered = new WeakSet<Schema>();

/**
 * Sends the validated values of a form. Resolves with the server's reply, or with undefined if the server has refused
 * the values. `showRefusal` then shows the errors, by default as toasts.
 */
export async function commitForm(
  schema: Schema,
  showRefusal: (refusal: FieldErrors) => void = tellRefusal,
): Promise<Record<string, unknown> | undefined> {
  const reply = ((await schema.commit({ validate: false }).catch((failure: unknown) => {
    if (failure instanceof RequestHandle && failure.isLost()) unanswered.add(schema);
    throw failure;
  })) ?? {}) as Record<string, unknown>;
  endDoubt(schema);
  const refusal = readServerFieldErrors(reply.serverErrors);
  if (Object.keys(refusal).length === 0) return reply;
  showRefusal(refusal);
  return undefined;
}

/**
 * Hides the toast that says that the outcome of a form's last submission is unknown. Call this when the outcome is
 * known.
 */
export function endDoubt(schema: Schema) {
  if (unanswered.delete(schema)) Dispatch("HIDE_TOAST", getTexts(texts).lostChange);
}

export const tellRefusal = (refusal: FieldErrors) => toastErrorsWithoutField(refusal, []);
