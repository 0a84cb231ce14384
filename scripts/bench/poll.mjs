// How long keeping a large building fresh holds up the finger, every 20 seconds.
import { median, takePhone } from "../slow_phone.mjs";

/** In ms: the copy for the next start is written a second after the reply. */
const UNTIL_COPIED = 2000;

export async function measure({ server, app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  const { page, close } = await takePhone(credentials);
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await page.waitForTimeout(UNTIL_COPIED);
  const [device] = server.account.buildings[0].devices;
  const times = [];
  for (let round = 1; round <= 10; round += 1) {
    device.name = `Renamed ${round}`;
    const poll = async () => {
      await page.evaluate(() => globalThis.Dispatch("LOCATION_POLL_TIMER"));
      await page.getByText(device.name, { exact: true }).waitFor();
      await page.waitForTimeout(UNTIL_COPIED);
    };
    times.push(await measureLongestTask(page, poll));
  }
  await close();
  return [
    { figure: "Longest task after a poll of 300 devices", value: median(times), unit: " ms", limit: 150 },
  ];
}

/** Processor time, in ms, of the page's longest task while `action` runs: other work of the machine doesn't count. */
async function measureLongestTask(page, action) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: ["devtools.timeline", "toplevel"] });
  await action();
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  const mainThreads = traceEvents.filter(({ args }) => args?.name === "CrRendererMain").map(({ tid }) => tid);
  const tasks = traceEvents.filter(({ name, tid }) => name.endsWith("RunTask") && mainThreads.includes(tid));
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
}
