import { createCarrier } from "orvela_mobile/models/base_model";

/**
 * Sends the request that a link describes. The reply updates none of the app's models. Failures are shown to the
 * user, unless the request is `quiet`.
 */
export async function requestLink(
  link?: { href?: string; method?: string },
  options?: { quiet: true },
): Promise<unknown> {
  if (!link?.href) throw new Error("Attempted to follow a link that the server did not send");
  return createCarrier(link.href).fetch({ method: link.method || "POST", isReading: false, ...options });
}
