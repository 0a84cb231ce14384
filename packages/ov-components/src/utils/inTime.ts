import { limitWait } from "./limitWait";

/** In milliseconds, the same as the time-out of requests to the service. */
const PATIENCE = 30_000;

/** Settles like `operation`, or rejects after `patience` milliseconds, since some native hosts never answer. */
export const inTime = <Result>(operation: Promise<Result>, patience = PATIENCE): Promise<Result> =>
  new Promise((resolve, reject) => {
    const endWait = limitWait(patience, () => reject(new Error("No answer came in time")));
    operation.then(resolve, reject).finally(endWait);
  });
