import { PlatformInterface } from "orvela_mobile/platform";
import { useEffect } from "react";

/** For what takes longer than a phone stays awake that nobody touches: its screen stays on for as long as this is drawn. */
export function useLitScreen() {
  useEffect(() => {
    PlatformInterface.allowScreenDimming(false);
    return () => PlatformInterface.allowScreenDimming(true);
  }, []);
}
