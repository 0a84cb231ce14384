import { sleep } from "./sleep";

/** As long as for a reply of the service. */
const PATIENCE = 30_000;

/** Takes what an operation comes to, or fails after `patience` milliseconds: some phones' hosts never answer. */
export const inTime = <Result>(operation: Promise<Result>, patience = PATIENCE): Promise<Result> =>
  Promise.race([
    operation,
    sleep(patience).then(() => {
      throw new Error("No answer came in time");
    }),
  ]);
