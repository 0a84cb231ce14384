/**
 * Replies that are no resource, whatever their status says. They are found out before anything is taken from
 * them: half a reply would leave the screen with a mixture of what was and what is.
 */
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { RequestHandle } from "orvela_mobile/http/request";
import { isPlainMap } from "./deep_equal";
import { isLink } from "./link";
import type { Synchronous } from "./reading";
import { unwrapReply } from "./resource";

/** Thrown while a reply is taken in, it makes the request a failed one. */
export class UnreadableReply extends Error {}

/** Takes a reply in. One that the app can't make anything of is a failure like any other, and is told like one. */
export function takeReply<Result>(request: RequestHandle, take: Synchronous<Result>): void {
  // The server refuses some requests with the status of a success.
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

/** For the reply to a request for a resource itself. */
export function checkReply(reply: unknown): void {
  const record: unknown = unwrapReply(reply);
  if (!isPlainMap(record) || !isPlainMap(record._links)) {
    throw new UnreadableReply("A resource came without its links");
  }
}

/** The attributes that a reply gives its resource: none, where it is a mere message. */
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
 * For a record that may lack anything, but is of no wrong kind where that would hurt. What it holds is judged when that is
 * read: a list passes over what is no record.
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
