import { useSyncExternalStore } from "react";

const portrait = matchMedia("(orientation: portrait)");

function subscribe(onChange: () => void) {
  portrait.addEventListener("change", onChange);
  return () => portrait.removeEventListener("change", onChange);
}

/** Whether the screen is at least as high as it is wide. */
export const useIsPortrait = () => useSyncExternalStore(subscribe, () => portrait.matches);
