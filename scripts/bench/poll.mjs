// What keeping the dashboard of a large building fresh costs, every 20 seconds.
import { takePhone } from "../slow_phone.mjs";

export async function measure({ server, app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(200);
  const { page, close } = await takePhone(credentials);
  await page.goto(app);
  await page.getByText("Room 1", { exact: true }).waitFor();
  const [device] = server.account.buildings[0].devices;
  const times = [];
  for (let round = 1; round <= 10; round += 1) {
    device.name = `Renamed ${round}`;
    const poll = async () => {
      await page.evaluate(() => globalThis.Dispatch("LOCATION_POLL_TIMER"));
      await page.getByText(device.name, { exact: true }).waitFor();
      await page.waitForTimeout(300);
    };
    times.push(await measureScripts(page, poll));
    // The copy for the next start is written a second after the reply; that is no part of the figure.
    await page.waitForTimeout(1500);
  }
  await close();
  // Whatever else the machine does only ever adds.
  const value = Math.min(...times);
  return [{ figure: "Poll of 200 devices of which one has changed", value, unit: " ms", limit: 50 }];
}

/** Events of a trace in which the page's own code runs; some lie within others. */
const SCRIPT_EVENTS = ["EvaluateScript", "v8.callFunction", "BlinkScheduler_PerformMicrotaskCheckpoint"];

/** Processor time, in ms, of the page's scripts while `action` runs: other work of the machine doesn't count. */
async function measureScripts(page, action) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: ["devtools.timeline", "toplevel", "v8"] });
  await action();
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  const runs = traceEvents.filter(({ name, tdur }) => tdur && SCRIPT_EVENTS.includes(name));
  let total = 0;
  let end = 0;
  for (const { ts, dur, tdur } of runs.sort((a, b) => a.ts - b.ts)) {
    if (ts < end) continue;
    end = ts + dur;
    total += tdur;
  }
  return total / 1000;
}
