import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useInFlightGuard } from "ov-components/utils/useInFlightGuard";

/** Runs one operation at a time behind the spinner of the whole screen: a second tap or Enter starts nothing. */
export function useRunOnce() {
  const startOnce = useInFlightGuard();
  return (operation: () => PromiseLike<unknown>, message?: string) => {
    const running = startOnce(operation);
    if (running) Dispatch("RUN_PROMISE_WITH_SPINNER", () => running, message);
  };
}
