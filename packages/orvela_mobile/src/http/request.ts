import { Reading } from "orvela_mobile/framework/reading";
import { toFormText } from "./form";

export interface RequestOptions {
  url?: string;
  method?: string;
  headers?: Record<string, string>;
  /** Milliseconds until the whole reply must be there. */
  timeout?: number;
  /** Text goes as it is, a record as form fields. */
  data?: string | object;
  contentType?: string;
  accepts?: string;
  dataType?: "json" | "text";
  /** Passes by the hooks: no credentials but those that it brings, no reports. */
  direct?: true;
  /** A failure is not worth telling the user: pings and status polls. */
  quiet?: true;
  /** Goes on when the page is closed: for what the user has changed. */
  keepalive?: true;
  /** Only asks for something, as a GET always does: where it is lost, no change is. */
  isReading?: boolean;
}

const DEFAULT_TIMEOUT = 30_000;
export const FORM_TYPE = "application/x-www-form-urlencoded; charset=UTF-8";

/** One request, from before it is sent until long after its end. Never thenable: promises reject with it. */
export class RequestHandle {
  readonly options: RequestOptions;
  readonly method: string;
  /** Absolute, while `options.url` stays as the caller gave it. */
  readonly url: string;
  readonly headers: Headers;
  readonly body: string | undefined;
  /** What it asks for may have been done, also where nobody hears of that. */
  readonly isChange: boolean;
  timeout: number;
  /** "error" keeps a request from following the server to another address, with all that it carries. */
  redirect: RequestRedirect;
  /** 0 until the server has answered. */
  status = 0;
  /** "timeout", "abort", "error" without an answer, "parsererror" for broken JSON, else the server's. */
  statusText = "";
  responseText?: string;
  responseJSON?: unknown;
  responseHeaders?: Headers;
  /** What a long-running request reported in the end, for the error toasts. */
  serverErrors?: { errorMessage: string; attribute?: string }[];
  /** The server hasn't told how the work ended that was asked for. */
  isUnfinished?: boolean;
  /** What its reply tells. */
  readonly reading: Reading;
  private readonly onAbort: (request: RequestHandle) => void;

  constructor(options: RequestOptions, onAbort: (request: RequestHandle) => void) {
    const { url = "", method = "GET", data, contentType, headers, accepts, timeout } = options;
    const text = data === undefined || typeof data === "string" ? data : toFormText(data);
    this.options = options;
    // A link of the service may hold anything: what no server knows fails like every refused request.
    this.method = String(method).toUpperCase();
    const isRead = this.method === "GET" || this.method === "HEAD";
    this.url = toAbsolute(isRead && text ? `${url}${url.includes("?") ? "&" : "?"}${text}` : url);
    this.body = isRead ? undefined : text;
    this.isChange = this.method === "DELETE" || !(isRead || options.isReading);
    this.reading = new Reading(this.isChange ? "done" : "read");
    this.headers = new Headers({ Accept: accepts ?? "application/json" });
    if (this.body !== undefined) this.headers.set("Content-Type", contentType ?? FORM_TYPE);
    for (const [name, value] of Object.entries(headers ?? {})) this.headers.set(name, value);
    this.timeout = timeout ?? DEFAULT_TIMEOUT;
    this.redirect = options.direct ? "error" : "follow";
    this.onAbort = onAbort;
  }

  setHeader(name: string, value: string) {
    this.headers.set(name, value);
  }

  getResponseHeader(name: string): string | null {
    return this.responseHeaders?.get(name) ?? null;
  }

  /** Whether it failed without a word from the server, which may or may not have got it. */
  isLost(): boolean {
    return this.status === 0 && (this.statusText === "error" || this.statusText === "timeout");
  }

  /** Ends the request as a failure with the status text "abort"; does nothing once it has ended. */
  abort() {
    this.onAbort(this);
  }
}

/**
 * For promises that callers may leave alone: a failed request has told its listeners, only mistakes of the app
 * itself go on as uncaught. One that was given up has no reason.
 */
export function tolerateFailedRequest(promise: Promise<unknown>) {
  promise.catch((reason) => {
    if (reason && !(reason instanceof RequestHandle)) throw reason;
  });
}

function toAbsolute(url: string): string {
  const hasScheme = /^[a-z][a-z\d+.-]*:/i.test(url);
  return hasScheme || typeof document === "undefined" ? url : new URL(url, document.baseURI).href;
}
