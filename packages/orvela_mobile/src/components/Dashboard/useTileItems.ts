import { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/plain_model";
import { DeviceSorter } from "orvela_mobile/models/device_sorter";
import { useEffect, useState } from "react";

/**
 * The models of a dashboard in the order that the user chose. The collection stays the same for the page's whole
 * life, so the tiles of those that remain keep their place on the screen and their state.
 */
export function useTileItems(models: Iterable<AnyModel>): Collection<AnyModel> {
  const [items] = useState(() => new Collection<AnyModel>());
  items.set(DeviceSorter.sort(models));
  // A model keeps the lists that hold it; the page must not live on in them.
  useEffect(() => () => void items.reset(), [items]);
  return items;
}
