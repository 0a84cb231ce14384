import { sleep } from "ov-components/utils/sleep";

/** As long as for a reply of the service. */
const PATIENCE = 30_000;

/** What a device on its own access point answers. The phone's host may wait for it for ever: that fails here. */
export const inTime = <Result>(operation: Promise<Result>, patience = PATIENCE): Promise<Result> =>
  Promise.race([
    operation,
    sleep(patience).then(() => {
      throw new Error("The thermostat did not answer in time");
    }),
  ]);
