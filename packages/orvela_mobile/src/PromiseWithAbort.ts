import { tolerateFailedRequest } from "./http/request";

/** A promise whose work can be cancelled. */
export interface PromiseWithAbort<T> extends Promise<T> {
  abort(): void;
}

/** Adds `abort` to a promise. If the work consists of several requests, it must cancel all of them. */
export function createPromiseWithAbort<T>(promise: Promise<T>, abort: () => void): PromiseWithAbort<T> {
  tolerateFailedRequest(promise);
  return Object.assign(promise, { abort });
}
