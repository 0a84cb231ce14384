/** Where the bar at the bottom of the screen lies: messages over it would keep taps from its buttons. */
import { Theme } from "ov-components/Theme";
import type { RefCallback } from "react";

const PROPERTY = "--margin-above-bottom-bar";

/** For what shall lie right above the bar and no wider; where there is no bar, above the safe area. */
export const MARGIN_ABOVE_BOTTOM_BAR = `var(${PROPERTY}, 0 0 ${Theme.Padding.SAFE_AREA_BOTTOM})`;

/** While pages change there are several, and a dialog may have one of its own: the newest counts. */
const bars: HTMLElement[] = [];

/** The reference for a bar with buttons at the bottom of the screen, or for the uppermost thing that belongs to them. */
export const bottomBarRef: RefCallback<HTMLElement> = (bar: HTMLElement) => {
  bars.push(bar);
  const observer = new ResizeObserver(measure);
  observer.observe(bar);
  return () => {
    observer.disconnect();
    bars.splice(bars.indexOf(bar), 1);
    measure();
  };
};

function measure(): void {
  const { style } = document.documentElement;
  const bar = bars.filter(({ offsetHeight }) => offsetHeight > 0).at(-1);
  if (!bar) return void style.removeProperty(PROPERTY);
  const { top, left, right } = bar.getBoundingClientRect();
  style.setProperty(PROPERTY, `0 ${window.innerWidth - right}px ${window.innerHeight - top}px ${left}px`);
}
