import { tolerateFailedRequest } from "./http/request";

/** A promise whose work can be cancelled. */
export interface PromiseWithAbort<T> extends Promise<T> {
  abort(): void;
}

/** Adds the function `abort` to a promise. If the promise waits for several requests, `abort` must cancel all. */
export function createPromiseWithAbort<T>(promise: Promise<T>, abort: () => void): PromiseWithAbort<T> {
  tolerateFailedRequest(promise);
  return Object.assign(promise, { abort });
}
