import { limitWait } from "./limitWait";

/** The default timeout in milliseconds. Requests to the server have the same timeout. */
const PATIENCE = 30_000;

/** Settles like `operation`, or rejects after `patience` milliseconds, since some native hosts never answer. */
export const inTime = <Result>(operation: Promise<Result>, patience = PATIENCE): Promise<Result> =>
  new Promise((resolve, reject) => {
    const endWait = limitWait(patience, () => reject(new Error("No answer came in time")));
    operation.then(resolve, reject).finally(endWait);
  });
