import { Reading } from "orvela_mobile/framework/reading";
import { toFormText } from "./form";

export interface RequestOptions {
  url?: string;
  method?: string;
  headers?: Record<string, string>;
  /** The time limit for the complete reply, in milliseconds. */
  timeout?: number;
  /** The body of the request. A string is sent unchanged, an object as form fields. */
  data?: string | object;
  contentType?: string;
  accepts?: string;
  dataType?: "json" | "text";
  /** Send the request without the app's credentials and don't report its failure. The request skips all `Hooks`. */
  direct?: true;
  /** Don't tell the user about a failure, as for pings and polls. */
  quiet?: true;
  /** Continue the request even if the page is closed, for changes that the user has made. */
  keepalive?: true;
  /**
   * Whether the request only reads data, even if its method is POST. If it fails, the user isn't warned of a lost
   * change.
   */
  isReading?: boolean;
}

const DEFAULT_TIMEOUT = 30_000;
export const FORM_TYPE = "application/x-www-form-urlencoded; charset=UTF-8";

/** The state of a request, which can still be read after the request has ended. */
export class RequestHandle {
  readonly options: RequestOptions;
  readonly method: string;
  /** The absolute URL. `options.url` is the one that the caller has passed. */
  readonly url: string;
  readonly headers: Headers;
  readonly body: string | undefined;
  /** Whether the request may change something on the server. */
  readonly isChange: boolean;
  timeout: number;
  /** "error" prevents redirects, which would send the credentials to another address. */
  redirect: RequestRedirect;
  /** The HTTP status, or 0 until the server has answered. */
  status = 0;
  /**
   * "timeout", "abort", "error" if there was no answer, "parsererror" for invalid JSON, or else the server's status
   * text.
   */
  statusText = "";
  responseText?: string;
  responseJSON?: unknown;
  responseHeaders?: Headers;
  /** The errors of a background job that the request has started on the server. They are shown as toasts. */
  serverErrors?: { errorMessage: string; attribute?: string }[];
  /** Whether the request has started a background job on the server whose result is unknown. */
  isUnfinished?: boolean;
  /** Determines how new the data in the reply are. */
  readonly reading: Reading;
  private readonly onAbort: (request: RequestHandle) => void;

  constructor(options: RequestOptions, onAbort: (request: RequestHandle) => void) {
    const { url = "", method = "GET", data, contentType, headers, accepts, timeout } = options;
    const text = data === undefined || typeof data === "string" ? data : toFormText(data);
    this.options = options;
    // Converts the method to a string, since a link from the server may contain an invalid value. The request then
    // fails like any other.
    this.method = String(method).toUpperCase();
    const isRead = this.method === "GET" || this.method === "HEAD";
    this.url = toAbsolute(isRead && text ? `${url}${url.includes("?") ? "&" : "?"}${text}` : url);
    this.body = isRead ? undefined : text;
    this.isChange = this.method === "DELETE" || !(isRead || options.isReading);
    this.reading = new Reading(this.isChange ? "changed" : "read");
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

  /** Whether the request has failed without an answer, so that it isn't known whether the server has received it. */
  isLost(): boolean {
    return this.status === 0 && (this.statusText === "error" || this.statusText === "timeout");
  }

  /** Aborts the request, which then fails with the status text "abort". Has no effect on a request that has ended. */
  abort() {
    this.onAbort(this);
  }
}

/**
 * Lets callers ignore a promise. A failed request causes no unhandled rejection, nor does cancelled work, which rejects
 * without a reason. An exception in the app's code does.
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
