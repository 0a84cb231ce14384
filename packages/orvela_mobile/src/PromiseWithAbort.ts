/** A promise whose work can be called off. */
export interface PromiseWithAbort<T> extends Promise<T> {
  abort(): void;
}

/** For work made of several requests: `abort` ends them all. */
export function createPromiseWithAbort<T>(promise: Promise<T>, abort: () => void): PromiseWithAbort<T> {
  return Object.assign(
    promise.then((value) => value),
    { abort },
  );
}
