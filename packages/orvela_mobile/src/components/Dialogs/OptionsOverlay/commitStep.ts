import { Backstage } from "orvela_mobile/backstage";
import { commitForm, tellRefusal } from "orvela_mobile/components/commitForm";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Schema } from "orvela_mobile/models/schema";
import type { RefObject } from "react";

/**
 * Sends the values of a wizard's final step and waits until the server has applied them. Resolves with false if the
 * server has refused the values or couldn't apply them. The user has then been told why.
 */
export async function commitStep(step: Schema, form: RefObject<SubmittableForm | null>): Promise<boolean> {
  const isAccepted = await commitForm(step, (refusal) => {
    if (form.current) form.current.setServerErrors(refusal);
    else tellRefusal(refusal);
  });
  if (!isAccepted) return false;
  const statusUrl = step.get("statusUrl");
  return statusUrl ? waitForWork(statusUrl) : true;
}

const waitForWork = (statusUrl: string) =>
  new Promise<boolean>((resolve) => {
    new Backstage(statusUrl, {
      success: () => resolve(true),
      error(errors) {
        for (const { errorMessage } of errors) Dispatch("SHOW_TOAST", errorMessage);
        resolve(false);
      },
    }).startPolling();
  });
