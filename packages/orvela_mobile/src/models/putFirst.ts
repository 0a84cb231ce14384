/** Moves the items for which `isFirst` returns true to the front, and otherwise keeps the order. */
export function putFirst<Item>(items: readonly Item[], isFirst: (item: Item) => boolean): Item[] {
  return [...items.filter(isFirst), ...items.filter((item) => !isFirst(item))];
}
