import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { http, type Pending } from "orvela_mobile/http/client";
import { RequestHandle, type RequestOptions, tolerateFailedRequest } from "orvela_mobile/http/request";
import type { Emitter } from "./emitter";
import { Reflection } from "./reflection";
import { takeReply } from "./replies";

export type SyncMethod = "GET" | "POST" | "PUT" | "DELETE";

/**
 * `success` and `error` are called when the request has ended. The promise of the request also waits for a running
 * page transition.
 */
export interface SyncOptions<Owner> extends RequestOptions {
  success?(owner: Owner, reply: unknown, options: object): void;
  error?(owner: Owner, request: RequestHandle, options: object): void;
  silent?: boolean;
  validate?: boolean;
  parse?: boolean;
  /** Apply a save or deletion only after the server has confirmed it. */
  wait?: boolean;
  /** Replace all members of a collection and raise only a single event. */
  reset?: boolean;
  /** Show the loading indicator during the request. */
  useBackgroundLoadingIndicator?: boolean;
}

interface Owner extends Emitter {
  url(): string | undefined;
}

/** Sends a request of a model or collection and raises its events. */
export function synchronise<O extends Owner>(
  owner: O,
  method: SyncMethod,
  options: SyncOptions<O>,
): Pending<unknown> {
  const url = options.url ?? owner.url();
  if (!url) return refuse(`Attempted to ${method} a ${Reflection.getClassName(owner)} that has no URL`);
  const sent = http.send({ method, ...options, url });
  owner.trigger("request", owner, sent.request, options);

  const settled = sent
    .then(
      (reply) => {
        takeReply(sent.request, () => options.success?.(owner, reply, options));
        return reply;
      },
      (request: RequestHandle) => {
        // Treats a 404 as a successful deletion, since another user has already deleted the resource.
        if (method !== "DELETE" || request.status !== 404) throw request;
        request.reading.take(() => options.success?.(owner, undefined, options));
      },
    )
    .then(
      async (reply) => {
        owner.trigger("sync", owner, reply, options);
        await getTransitionPromise();
        return reply;
      },
      async (failure: unknown) => {
        if (failure instanceof RequestHandle) {
          options.error?.(owner, failure, options);
          owner.trigger("error", owner, failure, options);
        } else {
          // Raises "sync" even though the app failed to process the reply. Components wait for this event to end
          // their loading state.
          owner.trigger("sync", owner, sent.request.responseJSON, options);
        }
        await getTransitionPromise();
        throw failure;
      },
    );
  tolerateFailedRequest(settled);
  return Object.assign(settled, { request: sent.request, abort: sent.abort });
}

/**
 * Returns a rejected promise for a request without a URL. Doesn't throw, since the server may have sent a resource
 * without its URL.
 */
function refuse(reason: string): Pending<unknown> {
  const mistake = new Error(reason);
  ErrorReporter.captureException(mistake);
  const refusal = Promise.reject(mistake);
  refusal.catch(() => {});
  return Object.assign(refusal, { request: new RequestHandle({}, () => {}), abort() {} });
}
