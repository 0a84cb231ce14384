/**
 * Returns a function that tells whether a scroll event has moved an element around `press` since the press. It
 * compares scroll positions, since browsers send scroll events a frame late. On a busy page, an event from before the
 * press may therefore arrive after the press.
 */
export function watchScrolls(press: Event): (scroll: Event) => boolean {
  const places = new Map(press.composedPath().map((node) => [node, getPlace(node)]));
  return ({ target }) => target !== null && places.has(target) && places.get(target) !== getPlace(target);
}

function getPlace(node: EventTarget): string {
  const element = (node as Document).scrollingElement ?? (node as Element);
  return `${element.scrollLeft} ${element.scrollTop}`;
}
