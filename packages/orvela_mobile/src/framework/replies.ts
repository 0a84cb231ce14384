/**
 * Checks whether replies are valid resources before anything in them is applied. Half a reply would leave a mixture
 * of old and new data.
 */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { RequestHandle } from "orvela_mobile/http/request";
import { isPlainMap } from "./deep_equal";
import { isLink } from "./link";
import type { Synchronous } from "./reading";
import { unwrapReply } from "./resource";

/** Thrown if a reply is invalid. The request then counts as failed. */
export class UnreadableReply extends Error {}

/** Applies a reply by calling `take`. If the reply is invalid, the request counts as failed. */
export function takeReply<Result>(request: RequestHandle, take: Synchronous<Result>): void {
  // Treats `success: false` as a failure, since the server refuses some requests with status 200.
  if (isPlainMap(request.responseJSON) && request.responseJSON.success === false) throw request;
  try {
    request.reading.take(take);
  } catch (error) {
    if (!(error instanceof UnreadableReply)) throw error;
    ErrorReporter.captureException(error);
    request.statusText = "parsererror";
    throw request;
  }
}

/** Throws an `UnreadableReply` if the reply isn't a resource with links. */
export function checkReply(reply: unknown): void {
  const record: unknown = unwrapReply(reply);
  if (!isPlainMap(record) || !isPlainMap(record._links)) {
    throw new UnreadableReply("A resource came without its links");
  }
}

/** Returns the attributes in a reply. They are empty if the reply contains only a message. */
export function readReply<Attributes, Options>(
  model: { parse(reply: unknown, options?: Options): Attributes },
  reply: unknown,
  options?: Options,
): Attributes {
  const record: unknown = unwrapReply(reply);
  if (!isPlainMap(record)) return {} as Attributes;
  checkRecord(record);
  try {
    return model.parse(reply, options);
  } catch (cause) {
    throw new UnreadableReply("A reply could not be read", { cause });
  }
}

/**
 * Throws an `UnreadableReply` if a field has a type that would cause errors later. Fields may be missing. Nested data
 * are checked when they are parsed.
 */
export function checkRecord(record: unknown): void {
  if (!isPlainMap(record)) throw new UnreadableReply("A resource is no record");
  const { _links, name, items, features } = record;
  if (typeof name === "object" && name !== null) throw new UnreadableReply("A name is no text");
  if (![items ?? [], features ?? []].every(Array.isArray)) throw new UnreadableReply("A list is none");
  checkLinks(_links);
}

export function checkLinks(links: unknown): void {
  for (const link of Object.values(links ?? {})) {
    if (link && !Array.isArray(link) && !isLink(link))
      throw new UnreadableReply("A link is no record of an address");
  }
}
