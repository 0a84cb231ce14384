import type { Schema } from "orvela_mobile/models/schema";
import {
  type FieldErrors,
  readServerFieldErrors,
  toastErrorsWithoutField,
} from "orvela_mobile/serverFieldErrors";

/**
 * Sends what a form has found fit. Resolves with the server's reply, or with nothing when it refuses what was entered:
 * that has been shown by then, in toasts where there is no form for it.
 */
export async function commitForm(
  schema: Schema,
  showRefusal: (refusal: FieldErrors) => void = tellRefusal,
): Promise<Record<string, unknown> | undefined> {
  const reply = ((await schema.commit({ validate: false })) ?? {}) as Record<string, unknown>;
  const refusal = readServerFieldErrors(reply.serverErrors);
  if (Object.keys(refusal).length === 0) return reply;
  showRefusal(refusal);
  return undefined;
}

export const tellRefusal = (refusal: FieldErrors) => toastErrorsWithoutField(refusal, []);
