/**
 * Returns a function that tells whether a scroll event moved an element around `press` after the press. It compares
 * positions, since browsers send scroll events a frame late: on a busy page one from before the press may arrive
 * after it.
 */
export function watchScrolls(press: Event): (scroll: Event) => boolean {
  const places = new Map(press.composedPath().map((node) => [node, getPlace(node)]));
  return ({ target }) => target !== null && places.has(target) && places.get(target) !== getPlace(target);
}

function getPlace(node: EventTarget): string {
  const element = (node as Document).scrollingElement ?? (node as Element);
  return `${element.scrollLeft} ${element.scrollTop}`;
}
