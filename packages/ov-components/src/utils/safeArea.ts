import { Theme } from "ov-components/Theme";
import type { StylesObject } from "ov-components/utils/prefixStyles";

const { SAFE_AREA_TOP, SAFE_AREA_RIGHT, SAFE_AREA_BOTTOM, SAFE_AREA_LEFT } = Theme.Padding;

/**
 * The width in pixels between the left and the right safe area inset. An invisible element is measured, since media
 * queries don't take the insets into account.
 */
export function getSafeViewportWidth(): number {
  const edges = {
    top: SAFE_AREA_TOP,
    right: SAFE_AREA_RIGHT,
    bottom: SAFE_AREA_BOTTOM,
    left: SAFE_AREA_LEFT,
  };
  return probe(edges, (element) => element.clientWidth);
}

/** Whether the screen has a notch, round corners or a home bar on any side. */
export function hasSafeArea(): boolean {
  const padding = `${SAFE_AREA_TOP} ${SAFE_AREA_RIGHT} ${SAFE_AREA_BOTTOM} ${SAFE_AREA_LEFT}`;
  return probe({ padding }, (element) => getComputedStyle(element).padding !== "0px");
}

function probe<Result>(style: StylesObject, measure: (element: HTMLElement) => Result) {
  const element = document.createElement("div");
  Object.assign(element.style, { position: "absolute", pointerEvents: "none", ...style });
  document.body.append(element);
  const result = measure(element);
  element.remove();
  return result;
}
