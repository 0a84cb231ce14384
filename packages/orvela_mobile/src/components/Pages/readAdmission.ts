import type { ActionArguments } from "orvela_mobile/flux_like/action_types";

interface AdmissionRecord {
  mobile_id?: string;
  api_key?: string;
  setup_step?: string;
  locale?: string;
}

/** What the server sends to a phone that it lets in, for "APP_LOG_IN". Nothing, if the phone's credentials aren't there. */
export function readAdmission(result: unknown): ActionArguments["APP_LOG_IN"] | undefined {
  const { mobile_id, api_key, setup_step, locale } = (result ?? {}) as AdmissionRecord;
  return mobile_id && api_key ? [mobile_id, api_key, setup_step, locale] : undefined;
}
