import { limitWait } from "./limitWait";

/** As long as for a reply of the service. */
const PATIENCE = 30_000;

/** Takes what an operation comes to, or fails after `patience` milliseconds: some phones' hosts never answer. */
export const inTime = <Result>(operation: Promise<Result>, patience = PATIENCE): Promise<Result> =>
  new Promise((resolve, reject) => {
    const endWait = limitWait(patience, () => reject(new Error("No answer came in time")));
    operation.then(resolve, reject).finally(endWait);
  });
