import { getCredentialHeaders } from "orvela_mobile/ajax_hooks";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { getRefusal } from "orvela_mobile/http/getRefusal";
import { sendForOutcome } from "orvela_mobile/http/sendForOutcome";
import type { ChoiceButton } from "orvela_mobile/models/choice";
import { getTexts } from "ov-components/Locales/getTexts";
import { ChoiceDialog as texts } from "ov-components/Locales/sections/orvela_mobile/dialogs/ChoiceDialog";

/**
 * Performs the action of a button in a question from the server. Settles when the dialog can be closed. Failures are
 * shown as toasts.
 */
export async function answerChoice({ action, href, method = "POST" }: ChoiceButton): Promise<void> {
  if (action === "dismiss") return;
  if (action !== "href" || !href) {
    throw new Error(`Attempted to perform unknown Choice button action "${action}"`);
  }
  const reply = await sendForOutcome<{ success?: boolean }>({
    url: href,
    method,
    headers: { "Content-Type": "application/json", ...getCredentialHeaders(href) },
    direct: true,
  });
  if (!reply?.success) Dispatch("SHOW_TOAST", getRefusal(reply) ?? getTexts(texts).errorOccurred);
}
