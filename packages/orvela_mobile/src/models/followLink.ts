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
 * The resource that an action belongs to. Raises the events "request", "sync" and "error" for the action's request. A
 * raised "error" is shown to the user.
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
  /** Fetches the device. Resolves with true if the device could be fetched. */
  readResult(): Promise<boolean>;
}

/**
 * How many times a device is fetched, one second apart, if the reply to a change was lost. The device's state then
 * shows whether the change has worked.
 */
const READINGS_AFTER_LOSS = 3;

export interface FollowLinkOptions
  extends Omit<RequestOptions, "url">,
    Pick<BackstageOptions, "maxRequestsCount" | "maxRequestsReached"> {
  /**
   * The data for the JSON body of the request, and for the placeholders in the link's URL. A string is sent
   * unchanged.
   */
  data?: string | object;
  /** The HTTP method if the link has none. */
  method?: string;
  /** Whether to fetch the resource after the action has succeeded, and to resolve with the fetched reply. */
  fetchModelWhenDone?: boolean;
  /** Whether to update the resource with the reply to the action. */
  updateModelWithResponse?: boolean;
  /** Whether to raise no events, so that no error toasts are shown. */
  silent?: boolean;
  /** The optimistic update that the resource shows until the server has answered. */
  wish?: Pick<Wish<never>, "grant" | "uncover" | "hasComeTrue" | "confirm">;
  /**
   * Returns whether the device is in the state that the action should lead to. Not needed with `wish`, which knows
   * that state.
   */
  isGranted?: () => boolean;
  /**
   * Returns the data for the request. Called when the request is sent, since the data may change while the request is
   * queued.
   */
  getLatestData?: () => object;
  /**
   * The device that the request changes. Requests for the same device are sent one after another. If the reply to a
   * request is lost, the device is fetched to see whether it has changed.
   */
  device?: ChangedDevice;
}

type Request = RequestOptions & FollowLinkOptions;

/**
 * Sends the request that a link describes. Resolves when the request and its background job on the server, if any,
 * have ended. Changes of the same resource are sent one after another. On failure the promise rejects without a
 * reason, since the error was already shown to the user.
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
  // Reports exceptions in the app's code even if the caller ignores the promise. Failed requests reject without a
  // reason and aren't reported.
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

/** Fetches the device after a failed request. Resolves with true if the action has worked nevertheless. */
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
    // Fetches the device, since a failed background job may have changed some of the device's settings.
    isKnown = await device.readResult();
    if (!request.isUnfinished) return false;
  }
  if (!isKnown || !isGranted?.()) return false;
  if (wish) request.reading.take(wish.confirm);
  return true;
}

/**
 * Fetches a device several times after the reply to an action was lost, since the device may change with a delay.
 * Resolves with true if the device could be fetched.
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
