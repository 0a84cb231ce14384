import { Environment } from "orvela_mobile/environment";
import { getRefusal } from "orvela_mobile/http/getRefusal";
import { sendForOutcome } from "orvela_mobile/http/sendForOutcome";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/** The server's texts for the dialog that asks the user to wait for the e-mail. */
export interface RecoveryResult {
  requested_email?: string;
  provided_credential?: string;
  support?: string;
}

interface RecoveryReply {
  success?: boolean;
  result?: RecoveryResult;
}

const PATHS = { username: "forgot_password", email: "forgot_username" };

/**
 * Requests an e-mail. If the user knows the username, the e-mail contains a link to reset the password. If the user
 * knows the e-mail address, the e-mail contains the username.
 */
export async function requestRecovery(
  known: keyof typeof PATHS,
  value: string,
): Promise<{ result?: RecoveryResult; error?: string }> {
  const reply = await sendForOutcome<RecoveryReply>({
    url: `${LocalSettings.getHost()}/mobile/accounts/${PATHS[known]}`,
    method: "POST",
    direct: true,
    contentType: "application/json",
    data: JSON.stringify({ value, is_commercial: Environment.isCommercial() }),
  });
  if (reply?.success === true && reply.result) return { result: reply.result };
  return { error: getRefusal(reply) };
}
