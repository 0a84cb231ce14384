// How soon a phone shows the first devices of a large building.
import { median, waitForQuiet } from "../slow_phone.mjs";
import { leaveEarlierStart, start } from "./start.mjs";

const ROUNDS = 7;

export async function measure({ app, floor, credentials, moveToLargeBuilding }) {
  const phones = new Map();
  for (const deviceCount of [30, 300, 1000]) {
    moveToLargeBuilding(deviceCount);
    phones.set(deviceCount, { stored: await leaveEarlierStart(app, credentials), starts: [] });
  }
  const floorStarts = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await waitForQuiet();
    floorStarts.push((await start(floor)).cold);
    for (const [deviceCount, { stored, starts }] of phones) {
      moveToLargeBuilding(deviceCount);
      starts.push((await start(app, stored)).cold);
    }
  }
  const take = (deviceCount) => median(phones.get(deviceCount).starts);
  const compare = (value, other) => ({
    value: value / other,
    remark: `${value.toFixed(0)} ms against ${other.toFixed(0)}`,
  });
  return [
    {
      figure: "First tiles of 300 devices after a cold start",
      ...compare(take(300), median(floorStarts)),
      unit: "× the floor",
      limit: 1.9,
    },
    {
      figure: "First tiles of 1,000 devices, against 30",
      ...compare(take(1000), take(30)),
      unit: "×",
      limit: 1.1,
    },
  ];
}
