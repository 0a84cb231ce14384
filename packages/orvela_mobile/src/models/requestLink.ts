import { createCarrier } from "orvela_mobile/models/base_model";

/** Sends the request of a link that doesn't belong to a model of the app. Failures are shown as usual. */
export async function requestLink(link?: { href?: string; method?: string }): Promise<unknown> {
  if (!link?.href) throw new Error("Attempted to follow a link that the server did not send");
  return createCarrier(link.href).fetch({ method: link.method || "POST", isReading: false });
}
