import { Theme } from "ov-components/Theme";
import { createContext, useContext } from "react";

/** Whether a docked drawer is between the contents and the left edge of the screen. */
export const DockedDrawerContext = createContext(false);

/** The safe area at the left of the contents, as a CSS length. It is 0 beside a docked drawer. */
export function useLeftInset(): string {
  return useContext(DockedDrawerContext) ? "0px" : Theme.Padding.SAFE_AREA_LEFT;
}
