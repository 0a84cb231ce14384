import { Loading } from "orvela_mobile/components/Routing/Loading";
import { useChanges, useListChanges, useStore } from "orvela_mobile/flux_like/hooks";
import type { Location } from "orvela_mobile/models/location";
import type { ReactNode } from "react";

type Collections = Pick<
  Location["attributes"],
  "automations" | "devices" | "events" | "modes" | "operations" | "recordedVideos"
>;

interface CurrentLocationCollectionProviderProps<Name extends keyof Collections> {
  collectionName: Name;
  /** How many milliseconds must pass without another change before the list is rendered again. */
  debounceAmount?: number;
  children: (collection: Collections[Name]) => ReactNode;
}

/**
 * Passes a list to its children and renders them again when the list changes. The list belongs to the current
 * building, or to the first building if none is chosen.
 */
export function CurrentLocationCollectionProvider<Name extends keyof Collections>({
  collectionName,
  debounceAmount = 0,
  children,
}: CurrentLocationCollectionProviderProps<Name>) {
  const building = useStore("appState.currentLocation");
  const locations = useStore("session")?.get("locations");
  useChanges(locations, "update", "reset");

  const collection = (building ?? locations?.at(0))?.get(collectionName);
  useListChanges(collection, debounceAmount);
  return collection ? children(collection) : <Loading />;
}
