// What keeping the dashboard of a large building fresh costs, every 20 seconds.
import { measureScript } from "../slow_phone.mjs";

export const title = "Poll of 200 devices of which one has changed";
export const limit = 50;

export async function measure({ server, openDashboard }) {
  const page = await openDashboard();
  const [device] = server.account.buildings[0].devices;
  const times = [];
  for (let round = 1; round <= 10; round += 1) {
    device.name = `Renamed ${round}`;
    const poll = async () => {
      await page.evaluate(() => globalThis.Dispatch("LOCATION_POLL_TIMER"));
      await page.getByText(device.name, { exact: true }).waitFor();
      await page.waitForTimeout(300);
    };
    times.push(await measureScript(page, poll));
    // The copy for the next start is written a second after the reply; that is no part of the figure.
    await page.waitForTimeout(1500);
  }
  // Whatever else the machine does only ever adds.
  return Math.min(...times);
}
