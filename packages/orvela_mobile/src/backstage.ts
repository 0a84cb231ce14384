import { getTexts } from "ov-components/Locales/getTexts";
import { backstage as texts } from "ov-components/Locales/sections/orvela_mobile/utils/backstage";
import { cancelEnqueued, type EnqueueRef, enqueueIn } from "ov-components/utils/enqueueIn";
import { stopAtEndOfRun } from "./endRun";
import { formatServerErrors, type ServerError } from "./formatServerErrors";
import { http } from "./http/client";
import { parseJSON } from "./http/json";
import type { RequestHandle } from "./http/request";
import { type AttributesOf, number, record, text } from "./models/fields";

const POLL_INTERVAL = 1000;

/**
 * How many 404 replies in a row end the polling of a long-running request. The server has then forgotten the request.
 */
const UNKNOWN_PATIENCE = 20;

const state = {
  message: text,
  progress: record({ completed_steps: number, total_steps: number }),
  /** Why the request has failed. "timeout" means that the server has given up. */
  reason: text,
};

/** The progress of a long-running request. */
interface BackstageState extends AttributesOf<typeof state> {
  /** Errors in any form that `formatServerErrors` accepts. */
  errors?: unknown;
  [extra: string]: unknown;
}

export interface BackstageAnswer {
  status?: "success" | "update" | "error";
  options?: BackstageState;
}

export interface BackstageOptions {
  success?(answer: BackstageAnswer, request: RequestHandle): void;
  pollingUpdate?(state: BackstageState, request: RequestHandle): void;
  /**
   * Called if the request has failed. `state` is missing if `maxRequestsCount` was reached or the server has
   * forgotten the request.
   */
  error?(errors: ServerError[], request: RequestHandle, state?: BackstageState): void;
  /** Called just before `error` if `maxRequestsCount` was reached or the server has forgotten the request. */
  maxRequestsReached?(): void;
  /**
   * How many replies to wait for at most, at about one a second. Undefined or 0 means no limit: polling ends when the
   * server reports the end, or has forgotten the request.
   */
  maxRequestsCount?: number;
  /**
   * A time in milliseconds since 1970. Until then, a 404 reply means that the server doesn't know the long-running
   * request yet. Later, a 404 reply means that the server has forgotten the request.
   */
  mayBeUnknownUntil?: number;
}

/**
 * Requests the progress of a long-running request once a second until it is done, has failed or takes too long. Calls
 * either `success` or `error` at most once, and neither after `stopPolling` or a log-out.
 */
export class Backstage {
  private replies = 0;
  private unknownReplies = 0;
  private isStopped = false;
  private nextPoll: EnqueueRef;
  private forget = () => {};

  constructor(
    private readonly url: string,
    private readonly options: BackstageOptions = {},
  ) {}

  startPolling() {
    if (this.isStopped) return;
    this.forget = stopAtEndOfRun(() => this.stopPolling());
    this.waitForNextPoll();
  }

  stopPolling() {
    this.isStopped = true;
    cancelEnqueued(this.nextPoll);
    this.forget();
  }

  private waitForNextPoll() {
    this.nextPoll = enqueueIn(() => {
      this.waitForNextPoll();
      this.poll();
    }, POLL_INTERVAL);
  }

  private poll() {
    // Requests text instead of JSON, so that a reply with invalid JSON doesn't count as a failed request.
    const poll = http.send<string>({ url: this.url, dataType: "text", quiet: true });
    poll.then(
      (text) => this.receive(poll.request, readAnswer(text)),
      (request: RequestHandle) => this.receive(request),
    );
  }

  private receive(request: RequestHandle, answer?: BackstageAnswer) {
    if (this.isStopped) return;
    if (request.statusText === "abort") return this.stopPolling();

    const { success, pollingUpdate, error, maxRequestsReached, maxRequestsCount, mayBeUnknownUntil } =
      this.options;
    if (answer?.status === "success") {
      this.stopPolling();
      return success?.(answer, request);
    }
    if (answer?.status === "error") {
      this.stopPolling();
      return error?.(readErrors(answer), request, answer.options);
    }
    if (answer?.status === "update") pollingUpdate?.(answer.options ?? {}, request);

    this.replies += 1;
    this.unknownReplies = request.status === 404 ? this.unknownReplies + 1 : 0;
    const isBeyondLimit = maxRequestsCount ? this.replies > maxRequestsCount : false;
    const isForgotten = this.unknownReplies >= UNKNOWN_PATIENCE && Date.now() >= (mayBeUnknownUntil ?? 0);
    if (this.isStopped || !(isBeyondLimit || isForgotten)) return;
    this.stopPolling();
    maxRequestsReached?.();
    error?.([{ errorMessage: getTimeoutText() }], request);
  }
}

function readAnswer(body: string): BackstageAnswer | undefined {
  try {
    return record({ options: record(state) }).read(parseJSON(body));
  } catch {
    return undefined;
  }
}

/** The progress from 0 to 1, or undefined if the server doesn't count the steps. */
export function getShareDone({ progress }: BackstageState): number | undefined {
  const { completed_steps = 0, total_steps = 0 } = progress ?? {};
  return progress && (total_steps ? completed_steps / total_steps : 0);
}

function readErrors(answer: BackstageAnswer): ServerError[] {
  const { errors, message, reason } = answer.options ?? {};
  return formatServerErrors(
    errors || message || (reason === "timeout" ? getTimeoutText() : undefined),
    answer,
  );
}

function getTimeoutText(): string {
  return getTexts(texts).requestTimeout;
}
