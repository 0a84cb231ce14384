const IS_INERT_KNOWN = typeof HTMLElement !== "undefined" && "inert" in HTMLElement.prototype;

/**
 * Attributes of what is covered or leaves: neither Tab nor a screen reader goes there. Old web views, which don't
 * know `inert`, at least keep it from being read out.
 */
export function outOfReach(isOut: boolean) {
  return IS_INERT_KNOWN ? { inert: isOut } : { "aria-hidden": isOut };
}

/** The same for an element that no component draws. */
export function setOutOfReach(element: HTMLElement, isOut: boolean) {
  if (IS_INERT_KNOWN) element.inert = isOut;
  else element.ariaHidden = String(isOut);
}
