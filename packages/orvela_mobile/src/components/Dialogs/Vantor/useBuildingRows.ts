import { Store } from "orvela_mobile/flux_like/store";
import type { Location } from "orvela_mobile/models/location";
import { useEffect, useEffectEvent, useState } from "react";
import { listBuildings, type RowOptions } from "./thermostatRows";

const listAll = () => [...(Store.session?.get("locations") ?? [])];
const needsReading = (building: Location) => !building.get("hasParsedChildCollections");

/**
 * Returns the rows of the thermostat picker for all buildings. Loads the devices of buildings that haven't been
 * opened yet.
 */
export function useBuildingRows(options: RowOptions) {
  const readRows = () => listBuildings(listAll(), Store.appState?.currentLocation, options);
  const [rows, setRows] = useState(readRows);
  const [isLoading, setIsLoading] = useState(() => listAll().some(needsReading));

  const complete = useEffectEvent(async () => {
    await Promise.allSettled(listAll().filter(needsReading).map(readDevices));
    setRows(readRows);
    setIsLoading(false);
  });
  useEffect(() => void complete(), []);

  return { rows, isLoading };
}

async function readDevices(building: Location) {
  await building.fetch();
  await building.whenListsApplied();
}
