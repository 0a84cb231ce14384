/** How far the bar at the bottom of the screen reaches up: messages that lay over it would keep taps from its buttons. */
import { Theme } from "ov-components/Theme";
import type { RefCallback } from "react";

const PROPERTY = "--bottom-bar-height";

/** Where there is no bar, the height of the safe area. */
export const BOTTOM_BAR_HEIGHT = `var(${PROPERTY}, ${Theme.Padding.SAFE_AREA_BOTTOM})`;

/** While pages change there are several, and a dialog may have one of its own: the newest counts. */
const bars: HTMLElement[] = [];

/** The reference for a bar with buttons at the bottom of the screen. */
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
  if (bar) style.setProperty(PROPERTY, `${window.innerHeight - bar.getBoundingClientRect().top}px`);
  else style.removeProperty(PROPERTY);
}
