/** Measures the button bar at the bottom of the screen, so that toasts appear above the bar. */
import { Theme } from "ov-components/Theme";
import type { RefCallback } from "react";

const PROPERTY = "--margin-above-bottom-bar";

/**
 * The CSS margin that places an element right above the button bar, with the bar's width. Without a bar, the element
 * lies above the safe area.
 */
export const MARGIN_ABOVE_BOTTOM_BAR = `var(${PROPERTY}, 0 0 ${Theme.Padding.SAFE_AREA_BOTTOM})`;

/** The space that a toast needs below a dialog's buttons, in pixels. Few toasts are higher, even on a small phone. */
const ROOM_FOR_MESSAGE = 130;

interface Bar {
  element: HTMLElement;
  isInDialog: boolean;
}

/**
 * All button bars. During a page transition there are several, and a dialog may have its own. Toasts appear above the
 * newest bar.
 */
const bars: Bar[] = [];

/** The `ref` for a button bar at the bottom of the screen, or for the topmost element that belongs to it. */
export const bottomBarRef: RefCallback<HTMLElement> = (element: HTMLElement) => follow(element, false);

/** The `ref` for the buttons of a dialog. Toasts appear above these buttons only if there is too little space below. */
export const dialogButtonsRef: RefCallback<HTMLElement> = (element: HTMLElement) => follow(element, true);

function follow(element: HTMLElement, isInDialog: boolean) {
  const bar = { element, isInDialog };
  bars.push(bar);
  const observer = new ResizeObserver(measure);
  observer.observe(element);
  // Also observes the parent, since an element that grows above the buttons moves them without resizing them.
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
