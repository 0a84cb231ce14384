// Measures how long the app takes to show the first tiles of a large building.
import { compare } from "./compare.mjs";
import { leaveEarlierStart, start } from "./start.mjs";

export async function measure(laboratory) {
  const { app, floor, moveToLargeBuilding } = laboratory;
  const stored = new Map();
  for (const deviceCount of [30, 300, 1000]) {
    moveToLargeBuilding(deviceCount);
    stored.set(deviceCount, await leaveEarlierStart(laboratory));
  }
  const startWith = async (deviceCount) => {
    moveToLargeBuilding(deviceCount);
    return (await start(laboratory, app, stored.get(deviceCount))).time;
  };
  return compare(async () => ({
    "First tiles of 300 devices after a cold start": [
      await startWith(300),
      (await start(laboratory, floor)).time,
    ],
    "First tiles of 1,000 devices, against 30": [await startWith(1000), await startWith(30)],
  }));
}
