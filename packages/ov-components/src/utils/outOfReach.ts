const IS_INERT_KNOWN = typeof HTMLElement !== "undefined" && "inert" in HTMLElement.prototype;

/**
 * Attributes for an element that is covered or about to disappear, so that neither Tab nor screen readers reach it.
 * Old web views, which don't know `inert`, only hide it from screen readers.
 */
export function outOfReach(isOut: boolean) {
  return IS_INERT_KNOWN ? { inert: isOut } : { "aria-hidden": isOut };
}

/** Hides an element from Tab and screen readers if `isOut`. For elements that React renders, use `outOfReach`. */
export function setOutOfReach(element: HTMLElement, isOut: boolean) {
  if (IS_INERT_KNOWN) element.inert = isOut;
  else element.ariaHidden = String(isOut);
}
