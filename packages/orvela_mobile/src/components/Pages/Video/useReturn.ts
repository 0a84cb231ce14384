import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useEffect, useEffectEvent } from "react";

/** Tells when the user comes back to the app, and for how many milliseconds it was out of sight. */
export function useReturn(onReturn: (absence: number) => void) {
  const comeBack = useEffectEvent(onReturn);
  useEffect(() => {
    let leftAt: number | undefined;
    const owner = {};
    const leave = () => {
      // A host may say it again on the way back.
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
