import { tolerateFailedRequest } from "./http/request";

/** A promise whose work can be called off. */
export interface PromiseWithAbort<T> extends Promise<T> {
  abort(): void;
}

/** For work made of several requests: `abort` ends them all. */
export function createPromiseWithAbort<T>(promise: Promise<T>, abort: () => void): PromiseWithAbort<T> {
  tolerateFailedRequest(promise);
  return Object.assign(promise, { abort });
}
