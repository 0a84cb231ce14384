import { createCarrier } from "orvela_mobile/models/base_model";

/**
 * Sends a request that concerns no resource which the app holds. A failure shows its toasts, as for any
 * resource.
 */
export async function requestLink(link?: { href?: string; method?: string }): Promise<unknown> {
  if (!link?.href) throw new Error("Attempted to follow a link that the server did not send");
  return createCarrier(link.href).fetch({ method: link.method || "POST", isReading: false });
}
