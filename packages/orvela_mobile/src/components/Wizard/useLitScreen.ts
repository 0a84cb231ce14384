import { PlatformInterface } from "orvela_mobile/platform";
import { useEffect } from "react";

/** Keeps the phone's screen on while the component is mounted. */
export function useLitScreen() {
  useEffect(() => {
    PlatformInterface.allowScreenDimming(false);
    return () => PlatformInterface.allowScreenDimming(true);
  }, []);
}
