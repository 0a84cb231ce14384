import type { Schema } from "orvela_mobile/models/schema";
import {
  type FieldErrors,
  readServerFieldErrors,
  toastErrorsWithoutField,
} from "orvela_mobile/serverFieldErrors";

/**
 * Sends the validated values of a form. Resolves with the server's reply, or with undefined if the server has refused
 * the values. `showRefusal` then shows the errors, by default as toasts.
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
