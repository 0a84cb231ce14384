import { Collection } from "orvela_mobile/framework/collection";
import type { AnyModel } from "orvela_mobile/framework/synced_model";
import { DeviceSorter } from "orvela_mobile/models/device_sorter";
import { useEffect, useState } from "react";

/**
 * Returns the models of a dashboard in the order that the user has chosen. The collection stays the same object, so
 * that tiles keep their position and state.
 */
export function useTileItems(models: Iterable<AnyModel>): Collection<AnyModel> {
  const [items] = useState(() => new Collection<AnyModel>());
  items.set(DeviceSorter.sort(models));
  // Empties the list on unmount. Models refer to the lists that contain them, which would otherwise cause a memory
  // leak.
  useEffect(() => () => void items.reset(), [items]);
  return items;
}
