import { Backstage, type BackstageOptions } from "orvela_mobile/backstage";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { readReply, takeReply } from "orvela_mobile/framework/unreadable_reply";
import { http } from "orvela_mobile/http/client";
import { RequestHandle, type RequestOptions } from "orvela_mobile/http/request";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { followLink as texts } from "ov-components/Locales/sections/orvela_mobile/models/followLink";

/** The resource that an action belongs to. It raises the request's events and so reports its failure. */
interface Actor extends Emitter {
  readonly attributes: object;
  /** How many actions have succeeded so far. A reply that was asked for before the latest one is out of date. */
  actionCount?: number;
  fetch(): PromiseLike<unknown>;
  parse(reply: unknown): object;
  set(attributes: object): unknown;
}

export interface FollowLinkOptions
  extends Omit<RequestOptions, "url">,
    Pick<BackstageOptions, "maxRequestsCount" | "maxRequestsReached"> {
  /** The JSON body, which also fills the template of a templated link. Text goes as it is. */
  data?: string | object;
  /** Counts only when the link names none. */
  method?: string;
  /** Fetch the resource again after success, and resolve with that reply. */
  fetchModelWhenDone?: boolean;
  /** Set the reply on the resource after success. */
  updateModelWithResponse?: boolean;
  /** Only asks for something, as a GET always does: where it is lost, no change is. */
  isReading?: true;
  /** No events on the resource, and so no error toasts. */
  silent?: boolean;
}

/**
 * Does what a link of the server offers, and waits for the end when that goes on in the background.
 * Location polling is off meanwhile, or a refresh would bring the old values back. The promise rejects with
 * nothing to tell: the resource has reported the failure.
 */
export function followLink<Result = unknown>(
  model: Actor | null,
  link: Pick<LinkRecord, "href" | "method" | "templated">,
  options: FollowLinkOptions = {},
): Promise<Result> {
  const { data, ...rest } = options;
  const request: RequestOptions & FollowLinkOptions = {
    method: "POST",
    contentType: "application/json; charset=utf-8",
    dataType: "json",
    maxRequestsCount: 60,
    ...rest,
    ...(link.method && { method: link.method }),
    keepalive: link.method === "GET" ? undefined : true,
    data: typeof data === "string" ? data : data ? JSON.stringify(data) : "",
    url: link.templated ? expandHref(link.href, data, model) : link.href,
  };
  const following = follow(model, request);
  // Many callers only start the action. Its failure has been shown and gives no reason; a mistake does.
  following.catch((mistake) => {
    if (mistake) throw mistake;
  });
  return following as Promise<Result>;
}

function expandHref(href = "", data: unknown, model: Actor | null): string {
  const values = typeof data === "object" && data !== null ? data : model?.attributes;
  if (!values) {
    throw new Error(
      "Attempted to follow a templated link without any data with which to expand the template",
    );
  }
  return Url.expandTemplate(href, values as Record<string, unknown>);
}

async function follow(model: Actor | null, request: RequestOptions & FollowLinkOptions): Promise<unknown> {
  const raise = (event: string, subject: unknown) => {
    if (!request.silent) model?.trigger(event, model, subject, request);
  };
  raise("request", {});
  const releasePolling = holdPolling();
  try {
    const sent = ajaxWithBackstageSupport(request);
    const answer = await sent;
    if (model) model.actionCount = (model.actionCount ?? 0) + 1;
    const reply = await updateModel(model, answer, sent.request, request);
    const result = (reply as { result?: unknown } | undefined)?.result || reply;
    raise("sync", result);
    return result;
  } catch (failure) {
    if (!(failure instanceof RequestHandle)) throw failure;
    if (failure.isLost() && !failure.serverErrors && !request.silent) {
      tellLoss(failure, request.isReading || request.method === "GET");
    }
    raise("error", failure);
    return Promise.reject();
  } finally {
    releasePolling();
  }
}

/** A lost change, also where other failures are kept quiet, since the server is known to be out of reach. */
function tellLoss(request: RequestHandle, isReading: boolean) {
  const hasBeenTold = request.statusText === "timeout";
  if (isReading && !hasBeenTold) return;
  request.serverErrors = [];
  if (!hasBeenTold) Dispatch("SHOW_TOAST", getTexts(texts).lost);
}

async function updateModel(
  model: Actor | null,
  reply: unknown,
  request: RequestHandle,
  options: FollowLinkOptions,
): Promise<unknown> {
  if (options.fetchModelWhenDone) {
    if (model) return model.fetch();
    throw new Error(
      "Attempted to fetch model after following link (due to received fetchModelWhenDone option), but fetchLink was not called with a model.",
    );
  }
  if (options.updateModelWithResponse) {
    if (model) takeReply(request, () => model.set(readReply(model, reply)));
    else {
      throw new Error(
        "Attempted to update model with response data after following link (due to received updateModelWithResponse option), but fetchLink was not called with a model.",
      );
    }
  }
  return reply;
}

/** Where to ask for the progress, when the reply says that the work goes on in the background. */
export function getBackstagePollingPath(reply: unknown): string | undefined {
  const { polling_path, result } = (reply ?? {}) as {
    polling_path?: unknown;
    result?: { polling_path?: unknown };
  };
  const path = polling_path || result?.polling_path;
  return typeof path === "string" && path ? path : undefined;
}

type BackgroundOptions = RequestOptions & Pick<BackstageOptions, "maxRequestsCount" | "maxRequestsReached">;

/** Sends a request and resolves with its data once the work is done, be it in the background. */
export function ajaxWithBackstageSupport(options: BackgroundOptions) {
  const sent = http.send(options);
  const done = sent.then((reply) => waitForBackgroundWork(reply, options));
  return Object.assign(done, { request: sent.request });
}

async function waitForBackgroundWork(reply: unknown, options: BackgroundOptions): Promise<unknown> {
  const pollingPath = getBackstagePollingPath(reply);
  if (!pollingPath) return reply;
  const { maxRequestsCount, maxRequestsReached } = options;
  return new Promise((resolve, reject) => {
    new Backstage(pollingPath, {
      maxRequestsCount,
      maxRequestsReached,
      success: (answer) => resolve(answer.options ?? answer),
      error: (serverErrors, request) => reject(Object.assign(request, { serverErrors })),
    }).startPolling();
  });
}
