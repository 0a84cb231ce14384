import type { ActionArguments } from "orvela_mobile/flux_like/action_types";

interface AdmissionRecord {
  mobile_id?: string;
  api_key?: string;
  setup_step?: string;
  locale?: string;
}

/** Reads the arguments of "APP_LOG_IN" from the server's reply. Returns undefined if the reply has no credentials. */
export function readCredentials(result: unknown): ActionArguments["APP_LOG_IN"] | undefined {
  const { mobile_id, api_key, setup_step, locale } = (result ?? {}) as AdmissionRecord;
  return mobile_id && api_key ? [mobile_id, api_key, setup_step, locale] : undefined;
}
