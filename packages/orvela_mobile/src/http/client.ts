import type { PromiseWithAbort } from "orvela_mobile/PromiseWithAbort";
import { limitWait } from "ov-components/utils/limitWait";
import { sleep } from "ov-components/utils/sleep";
import { type CannedAnswer, findAnswer } from "./canned_answers";
import { parseJSON } from "./json";
import { RequestHandle, type RequestOptions } from "./request";

/** The promise of a request. It rejects with the `RequestHandle`. */
export interface Pending<T> extends PromiseWithAbort<T> {
  readonly request: RequestHandle;
}

/**
 * Functions that are called for every request without the option `direct`. After a failed request, `failure` is
 * called before `complete`.
 */
export interface Hooks {
  beforeSend?(request: RequestHandle): void;
  failure?(request: RequestHandle): void;
  complete?(request: RequestHandle): void;
}

/** Sends all requests of the app to its server, or answers them with predefined answers. */
export class HttpClient {
  /** The delay of predefined answers in milliseconds. */
  answerDelay = 500;
  private readonly hooks: Hooks[] = [];
  private readonly answers = new Map<number, CannedAnswer>();
  private lastAnswerId = 0;

  addHooks(hooks: Hooks) {
    this.hooks.push(hooks);
  }

  /**
   * Registers a predefined answer. While any answer is registered, nothing is sent to the server, and requests
   * without a matching answer are aborted.
   */
  intercept(answer: CannedAnswer): number {
    this.lastAnswerId += 1;
    this.answers.set(this.lastAnswerId, answer);
    return this.lastAnswerId;
  }

  clearIntercept(id: number) {
    this.answers.delete(id);
  }

  send<T = unknown>(options: RequestOptions): Pending<T> {
    const hooks = options.direct ? [] : [...this.hooks];
    const connection = new AbortController();
    const { promise, resolve, reject } = withResolvers<T>();
    let isOver = false;
    let endWait = () => {};

    const end = (failure?: string) => {
      if (isOver) return;
      isOver = true;
      endWait();
      if (failure === undefined) {
        resolve((options.dataType === "text" ? (request.responseText ?? "") : request.responseJSON) as T);
      } else {
        request.statusText = failure;
        reject(request);
        connection.abort();
        for (const hook of hooks) hook.failure?.(request);
      }
      for (const hook of hooks) hook.complete?.(request);
    };

    const request = new RequestHandle(options, () => end("abort"));
    for (const hook of hooks) hook.beforeSend?.(request);
    if (!isOver) {
      endWait = limitWait(request.timeout, () => end("timeout"));
      this.exchange(request, connection.signal).then(end, () => end("error"));
    }

    // Prevents an unhandled rejection if the caller ignores the promise. The functions in `hooks` handle the failure.
    promise.catch(() => {});
    return Object.assign(promise, { request, abort: () => request.abort() });
  }

  /** Sends the request. Resolves with undefined after success, or with the reason for the failure. */
  private async exchange(request: RequestHandle, signal: AbortSignal): Promise<string | undefined> {
    const response =
      this.answers.size > 0 ? await this.answer(request, signal) : await reach(request, signal);
    if (!response) return "abort";
    const text = await response.text();
    if (signal.aborted) return "abort";
    request.status = response.status;
    request.statusText = response.statusText;
    request.responseHeaders = response.headers;
    request.responseText = text || undefined;
    const isJSON = readJSON(request);
    if (!response.ok) return response.statusText;
    return isJSON || request.options.dataType === "text" ? undefined : "parsererror";
  }

  private async answer({ options }: RequestHandle, signal: AbortSignal): Promise<Response | undefined> {
    const reply = findAnswer(this.answers.values(), options);
    await sleep(this.answerDelay);
    if (!reply || signal.aborted) return undefined;
    return new Response(reply(), { headers: { "Content-Type": "application/json" } });
  }
}

export const http = new HttpClient();

/**
 * The longest body that is sent with `keepalive`, in characters. Browsers limit all such requests together to 64 kB.
 */
const LONGEST_KEPT_ALIVE = 10_000;

function reach(request: RequestHandle, signal: AbortSignal): Promise<Response> {
  const { url, method, headers, body, redirect, options } = request;
  const keepalive = options.keepalive && (body?.length ?? 0) < LONGEST_KEPT_ALIVE;
  // Keeps replies out of the web view's cache, since door codes and passcodes must not stay there after a log-out.
  const cache = "no-store";
  // biome-ignore lint/style/noRestrictedGlobals: all other modules use this module instead of `fetch`
  return fetch(url, { method, headers, body, cache, redirect, signal, keepalive });
}

/** Parses the reply. An empty body is valid. Returns false for invalid JSON. */
function readJSON(request: RequestHandle): boolean {
  const { responseText: text } = request;
  try {
    request.responseJSON = text && parseJSON(text);
    return true;
  } catch {
    return false;
  }
}

function withResolvers<T>() {
  let resolve!: (value: T) => void;
  let reject!: (reason: unknown) => void;
  const promise = new Promise<T>((resolveIt, rejectIt) => {
    resolve = resolveIt;
    reject = rejectIt;
  });
  return { promise, resolve, reject };
}
