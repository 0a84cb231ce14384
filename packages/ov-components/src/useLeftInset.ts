import { Theme } from "ov-components/Theme";
import { createContext, useContext } from "react";

/** Whether a docked drawer stands between the contents and the left edge of the screen. */
export const DockedDrawerContext = createContext(false);

/** What the contents keep clear of at the left, as a CSS length: a notch, unless it lies beside them. */
export function useLeftInset(): string {
  return useContext(DockedDrawerContext) ? "0px" : Theme.Padding.SAFE_AREA_LEFT;
}
