import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import type { Schema } from "orvela_mobile/models/schema";
import { readServerFieldErrors, toastErrorsWithoutField } from "orvela_mobile/serverFieldErrors";
import type { RefObject } from "react";

/**
 * Sends what a form has found fit. Resolves with the server's reply, or with nothing when it refuses what was entered:
 * that stands at the fields by then. A step without a form, or whose page has gone, tells it in toasts.
 */
export async function commitForm(
  schema: Schema,
  form?: RefObject<SubmittableForm | null>,
): Promise<Record<string, unknown> | undefined> {
  const reply = ((await schema.commit({ validate: false })) ?? {}) as Record<string, unknown>;
  const refusals = readServerFieldErrors(reply.serverErrors);
  if (Object.keys(refusals).length === 0) return reply;
  if (form?.current) form.current.setServerErrors(refusals);
  else toastErrorsWithoutField(refusals, []);
  return undefined;
}
