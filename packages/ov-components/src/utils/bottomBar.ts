/** Where the bar at the bottom of the screen lies: messages over it would keep taps from its buttons. */
import { Theme } from "ov-components/Theme";
import type { RefCallback } from "react";

const PROPERTY = "--margin-above-bottom-bar";

/** For what shall lie right above the bar and no wider; where there is no bar, above the safe area. */
export const MARGIN_ABOVE_BOTTOM_BAR = `var(${PROPERTY}, 0 0 ${Theme.Padding.SAFE_AREA_BOTTOM})`;

/** In pixels: few messages are higher, also on a small phone. */
const ROOM_FOR_MESSAGE = 130;

interface Bar {
  element: HTMLElement;
  isInDialog: boolean;
}

/** While pages change there are several, and a dialog may have one of its own: the newest counts. */
const bars: Bar[] = [];

/** The reference for a bar with buttons at the bottom of the screen, or for the uppermost thing that belongs to them. */
export const bottomBarRef: RefCallback<HTMLElement> = (element: HTMLElement) => follow(element, false);

/** The same for the buttons at the end of a dialog, which mostly leave enough room below. */
export const dialogButtonsRef: RefCallback<HTMLElement> = (element: HTMLElement) => follow(element, true);

function follow(element: HTMLElement, isInDialog: boolean) {
  const bar = { element, isInDialog };
  bars.push(bar);
  const observer = new ResizeObserver(measure);
  observer.observe(element);
  // What grows above the buttons moves them.
  if (element.parentElement) observer.observe(element.parentElement);
  return () => {
    observer.disconnect();
    bars.splice(bars.indexOf(bar), 1);
    measure();
  };
}

function measure(): void {
  const { style } = document.documentElement;
  const bar = bars.filter(isInTheWay).at(-1);
  if (!bar) return void style.removeProperty(PROPERTY);
  const { top, left, right } = bar.element.getBoundingClientRect();
  const beside = bar.isInDialog ? { left: 0, right: 0 } : { left, right: window.innerWidth - right };
  style.setProperty(PROPERTY, `0 ${beside.right}px ${window.innerHeight - top}px ${beside.left}px`);
}

function isInTheWay({ element, isInDialog }: Bar): boolean {
  const { height, bottom } = element.getBoundingClientRect();
  return height > 0 && !(isInDialog && window.innerHeight - bottom >= ROOM_FOR_MESSAGE);
}
