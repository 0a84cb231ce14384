import { Backstage, type BackstageOptions } from "orvela_mobile/backstage";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { holdPolling } from "orvela_mobile/flux_like/holdPolling";
import type { Emitter } from "orvela_mobile/framework/emitter";
import type { LinkRecord } from "orvela_mobile/framework/link";
import type { Wish } from "orvela_mobile/framework/plain_model";
import { meetsDoubt } from "orvela_mobile/framework/reading";
import { readReply, takeReply } from "orvela_mobile/framework/unreadable_reply";
import { http } from "orvela_mobile/http/client";
import { RequestHandle, type RequestOptions } from "orvela_mobile/http/request";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { followLink as texts } from "ov-components/Locales/sections/orvela_mobile/models/followLink";
import { sleep } from "ov-components/utils/sleep";
import type { Outbox } from "./outbox";

/** The resource that an action belongs to. It raises the request's events and so reports its failure. */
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
  /** Resolves with whether it could be read. */
  readResult(): Promise<boolean>;
}

/** How often a device is asked, once a second, whether it has a change whose answer was lost. */
const READINGS_AFTER_LOSS = 3;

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
  /** No events on the resource, and so no error toasts. */
  silent?: boolean;
  /** What the resource shows until the server has answered. */
  wish?: Pick<Wish<never>, "grant" | "uncover" | "hasComeTrue" | "confirm">;
  /** Whether the device has what it is asked for, where no `wish` tells that. */
  isGranted?: () => boolean;
  /** Gives the data anew when the request leaves: it may have had to wait for its turn. */
  getLatestData?: () => object;
  /** The device that changes. It gives the turns, and is read when nobody knows what has come of the request. */
  device?: ChangedDevice;
}

type Request = RequestOptions & FollowLinkOptions;

/**
 * Does what a link of the server offers, and waits for the end when that goes on in the background. What changes a resource
 * waits for its turn. The promise rejects with nothing to tell: the resource has reported the failure.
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
    // Everybody has been told of its time-out, but not of what became of work in the background.
    if (isReading && failure.statusText === "timeout") failure.serverErrors ??= [];
    raise("error", failure);
    return Promise.reject();
  } finally {
    wish?.uncover();
    releasePolling();
  }
}

/** Whether nobody knows what has come of it. Of work in the background the server has told by then. */
const isUnanswered = (request: RequestHandle) => request.isLost() && !request.serverErrors;

/** Whether a device has what it was asked for, although the request failed. */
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
    // Work that has failed may have come halfway.
    isKnown = await device.readResult();
    if (!request.isUnfinished) return false;
  }
  if (!isKnown || !isGranted?.()) return false;
  if (wish) request.reading.take(wish.confirm);
  return true;
}

/** Reads a device until it shows what an action has done whose answer was lost: it may need a moment for it. */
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

/** The action is done by now. */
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
  // What has changed since the action was sent may have changed before it was done, or after.
  if (isInDoubt) await model?.fetch({ quiet: true }).then(null, () => {});
  return reply;
}

function lackOfModel(use: string, option: string): Error {
  return new Error(
    `Attempted to ${use} after following link (due to received ${option} option), but fetchLink was not called with a model.`,
  );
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

/** Sends a request. It is `done`, with its data, once the work is, be it in the background. */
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
