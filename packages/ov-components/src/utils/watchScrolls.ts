/**
 * Tells for each scroll event whether something around `press` has moved since. Browsers tell of a scroll with the
 * next frame only: on a busy page that of the app, right before the press, is heard after it.
 */
export function watchScrolls(press: Event): (scroll: Event) => boolean {
  const places = new Map(press.composedPath().map((node) => [node, getPlace(node)]));
  return ({ target }) => target !== null && places.has(target) && places.get(target) !== getPlace(target);
}

function getPlace(node: EventTarget): string {
  const element = (node as Document).scrollingElement ?? (node as Element);
  return `${element.scrollLeft} ${element.scrollTop}`;
}
