/**
 * Returns a function that tells whether a scroll event comes from an element that contains the pressed one and has
 * scrolled since the press. The function compares scroll positions, since a busy page may receive the event of an
 * earlier scroll only after the press.
 */
export function watchScrolls(press: Event): (scroll: Event) => boolean {
  const places = new Map(press.composedPath().map((node) => [node, getPlace(node)]));
  return ({ target }) => target !== null && places.has(target) && places.get(target) !== getPlace(target);
}

function getPlace(node: EventTarget): string {
  const element = (node as Document).scrollingElement ?? (node as Element);
  return `${element.scrollLeft} ${element.scrollTop}`;
}
