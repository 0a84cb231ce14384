import { Backstage, type BackstageOptions } from "orvela_mobile/backstage";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { meetsDoubt } from "orvela_mobile/framework/reading";
import { readReply, takeReply } from "orvela_mobile/framework/replies";
import type { Wish } from "orvela_mobile/framework/synced_model";
import { http } from "orvela_mobile/http/client";
import { RequestHandle, type RequestOptions } from "orvela_mobile/http/request";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { followLink as texts } from "ov-components/Locales/sections/orvela_mobile/models/followLink";
import { sleep } from "ov-components/utils/sleep";
import type { Outbox } from "./outbox";

/**
 * The resource that an action belongs to. It raises the events of the request, which also shows failures to the user.
 */
interface Actor extends Emitter {
  readonly attributes: object;
  readonly outbox: Outbox;
  fetch(options?: object): PromiseLike<unknown>;
  parse(reply: unknown): object;
  set(attributes: object): unknown;
}

interface ChangedDevice extends Pick<Actor, "outbox"> {
  countChanges(): number;
  isGone(): boolean;
  /** Fetches the device and resolves with whether that has worked. */
  readResult(): Promise<boolean>;
}

/**
 * How many times a device is read after the reply to a change was lost. There is a pause of one second between two
 * readings.
 */
const READINGS_AFTER_LOSS = 3;

export interface FollowLinkOptions
  extends Omit<RequestOptions, "url">,
    Pick<BackstageOptions, "maxRequestsCount" | "maxRequestsReached"> {
  /** The data for the JSON body, which also fill the template of a templated link. A string is sent unchanged. */
  data?: string | object;
  /** The HTTP method if the link has none. */
  method?: string;
  /** Fetch the resource after success, and resolve with that reply. */
  fetchModelWhenDone?: boolean;
  /** Update the resource with the reply. */
  updateModelWithResponse?: boolean;
  /** Raise no events, so that no error toasts are shown. */
  silent?: boolean;
  /** The optimistic update that the resource shows until the server has answered. */
  wish?: Pick<Wish<never>, "grant" | "uncover" | "hasComeTrue" | "confirm">;
  /** Tells whether the device is in the requested state. Only needed without `wish`. */
  isGranted?: () => boolean;
  /** Returns the current data when the request is sent, which may be later than the call. */
  getLatestData?: () => object;
  /**
   * The device that the request changes. Requests for the same device are sent one after another. If the result of a
   * request is unknown, the device is read.
   */
  device?: ChangedDevice;
}

type Request = RequestOptions & FollowLinkOptions;

/**
 * Sends the request of a link. Resolves when its work is done, including a background job on the server. Changes of
 * the same resource are sent one after another. On failure the promise rejects without a reason, since the resource
 * has shown the error.
 */
export function followLink<Result = unknown>(
  model: Actor | null,
  link: Pick<LinkRecord, "href" | "method" | "templated">,
  { data, ...options }: FollowLinkOptions = {},
): Promise<Result> {
  const describe = (data?: string | object): Request => ({
    method: "POST",
    contentType: "application/json; charset=utf-8",
    dataType: "json",
    maxRequestsCount: 60,
    ...options,
    ...(link.method && { method: link.method }),
    keepalive: link.method === "GET" ? undefined : true,
    data: typeof data === "string" ? data : data ? JSON.stringify(data) : "",
    url: link.templated ? expandHref(link.href, data, model) : link.href,
  });
  const following = follow(model, describe(data), describe);
  // Rethrows only exceptions in the app's code, since callers may ignore the promise. Failed requests reject without
  // a reason.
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

async function follow(
  model: Actor | null,
  request: Request,
  describe: (latestData: object) => Request,
): Promise<unknown> {
  const { wish, getLatestData, device } = request;
  const outbox = (device ?? model)?.outbox;
  const isReading = request.isReading || request.method === "GET";
  const raise = (event: string, subject: unknown) => {
    if (!request.silent) model?.trigger(event, model, subject, request);
  };
  raise("request", {});
  const releasePolling = holdPolling();
  const send = () => ajaxWithBackstageSupport(getLatestData ? describe(getLatestData()) : request);
  try {
    const sent = isReading || !outbox ? send() : await outbox.send(send);
    const reply = await updateModel(model, await sent.done, sent.request, request);
    const result = (reply as { result?: unknown } | undefined)?.result || reply;
    raise("sync", result);
    return result;
  } catch (failure) {
    if (!(failure instanceof RequestHandle)) throw failure;
    if (device && !isReading) {
      releasePolling();
      if (await hasGotThrough(failure, device, request)) return undefined;
    }
    // Shows no second message for the timeout of a request. Errors of a background job are kept, since they haven't
    // been shown yet.
    if (isReading && failure.statusText === "timeout") failure.serverErrors ??= [];
    raise("error", failure);
    return Promise.reject();
  } finally {
    wish?.uncover();
    releasePolling();
  }
}

/**
 * Whether the reply to a request was lost. If a background job has failed instead, `serverErrors` contains its
 * errors.
 */
const isUnanswered = (request: RequestHandle) => request.isLost() && !request.serverErrors;

/** Reads the device after a failed request and tells whether it is in the requested state. */
async function hasGotThrough(
  request: RequestHandle,
  device: ChangedDevice,
  { wish, isGranted = wish?.hasComeTrue }: Request,
): Promise<boolean> {
  let isKnown: boolean;
  if (isUnanswered(request)) {
    isKnown = await findOut(device, isGranted);
    if (device.isGone()) return true;
  } else {
    if (!request.serverErrors) return false;
    // Reads the device, since a failed background job may have changed it partly.
    isKnown = await device.readResult();
    if (!request.isUnfinished) return false;
  }
  if (!isKnown || !isGranted?.()) return false;
  if (wish) request.reading.take(wish.confirm);
  return true;
}

/**
 * Reads a device several times after the answer to an action was lost, since the change may take a moment. Resolves
 * with whether the device could be read.
 */
async function findOut(device: ChangedDevice, isGranted: Request["isGranted"]): Promise<boolean> {
  const isRunOver = watchForEndOfRun();
  const changeCount = device.countChanges();
  const isDone = () => isGranted?.() ?? device.countChanges() !== changeCount;
  for (let attempt = 1; !isRunOver(); attempt += 1) {
    if (!(await device.readResult())) return false;
    if (isDone() || attempt === READINGS_AFTER_LOSS) return true;
    await sleep(1000);
  }
  return false;
}

/** Updates the resource after a successful action. */
async function updateModel(
  model: Actor | null,
  reply: unknown,
  request: RequestHandle,
  { wish, fetchModelWhenDone, updateModelWithResponse }: FollowLinkOptions,
): Promise<unknown> {
  if (!model && fetchModelWhenDone) throw lackOfModel("fetch model", "fetchModelWhenDone");
  if (!model && updateModelWithResponse) {
    throw lackOfModel("update model with response data", "updateModelWithResponse");
  }
  const isInDoubt = meetsDoubt(() =>
    takeReply(request, () => {
      wish?.grant();
      if (updateModelWithResponse) model?.set(readReply(model, reply));
    }),
  );
  if (fetchModelWhenDone) return model?.fetch();
  // Fetches the resource again if it has changed since the request, since that change may be newer than the reply.
  if (isInDoubt) await model?.fetch({ quiet: true }).then(null, () => {});
  return reply;
}

function lackOfModel(use: string, option: string): Error {
  return new Error(
    `Attempted to ${use} after following link (due to received ${option} option), but fetchLink was not called with a model.`,
  );
}

/** Returns the URL for polling the progress if the request has started a background job on the server. */
export function getBackstagePollingPath(reply: unknown): string | undefined {
  const { polling_path, result } = (reply ?? {}) as {
    polling_path?: unknown;
    result?: { polling_path?: unknown };
  };
  const path = polling_path || result?.polling_path;
  return typeof path === "string" && path ? path : undefined;
}

type BackgroundOptions = RequestOptions & Pick<BackstageOptions, "maxRequestsCount" | "maxRequestsReached">;

/** Sends a request. `done` resolves with the result when the request and its background job, if any, have ended. */
function ajaxWithBackstageSupport(options: BackgroundOptions) {
  const sent = http.send(options);
  return {
    request: sent.request,
    answered: Promise.allSettled([sent]),
    done: sent.then((reply) => waitForBackgroundWork(reply, options)),
  };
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
      error(errors, request, state) {
        const unexplained = [{ errorMessage: getTexts(texts).unknownError }];
        const serverErrors = errors.length > 0 ? errors : unexplained;
        reject(Object.assign(request, { serverErrors, isUnfinished: !state }));
      },
    }).startPolling();
  });
}
