import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useEffect, useEffectEvent } from "react";

/**
 * Calls `onReturn` when the user returns to the app. `absence` is the time that the app was in the background, in
 * milliseconds.
 */
export function useReturn(onReturn: (absence: number) => void) {
  const comeBack = useEffectEvent(onReturn);
  useEffect(() => {
    let leftAt: number | undefined;
    const owner = {};
    const leave = () => {
      // Keeps the time of the first pause event, since some native apps raise the event again when the user returns.
      leftAt ??= Date.now();
    };
    const resume = () => {
      if (leftAt !== undefined) comeBack(Date.now() - leftAt);
      leftAt = undefined;
    };
    Dispatch.on("APP_PAUSE", leave, owner);
    Dispatch.on("APP_RESUME", resume, owner);
    return () => Dispatch.off(null, null, owner);
  }, []);
}
