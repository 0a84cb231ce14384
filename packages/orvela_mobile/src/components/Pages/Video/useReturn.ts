import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useEffect, useEffectEvent } from "react";

/** Calls `onReturn` when the user comes back to the app, with the milliseconds that it was in the background. */
export function useReturn(onReturn: (absence: number) => void) {
  const comeBack = useEffectEvent(onReturn);
  useEffect(() => {
    let leftAt: number | undefined;
    const owner = {};
    const leave = () => {
      // Some native hosts report the pause again when the app returns.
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
