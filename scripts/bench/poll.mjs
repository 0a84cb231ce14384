// Measures how long a poll of a large building blocks the page's main thread. The app polls every 20 seconds.
import { compareLongestTask } from "./longest_task.mjs";

export async function measure(laboratory) {
  const { server, app, credentials, takePhone, moveToLargeBuilding } = laboratory;
  moveToLargeBuilding(300);
  const phone = await takePhone(credentials);
  const page = await phone.newPage();
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  const [device] = server.account.buildings[0].devices;
  let round = 0;
  const poll = async () => {
    round += 1;
    device.name = `Renamed ${round}`;
    await page.evaluate(() => globalThis.Dispatch("LOCATION_POLL_TIMER"));
    await page.getByText(device.name, { exact: true }).waitFor();
    // After each poll the app stores a copy of the building for its next start. The measurement includes this work, so
    // it waits until the copy contains the device's new name.
    const isCopied = (name) => localStorage.getItem("session_cache")?.includes(name);
    await page.waitForFunction(isCopied, device.name, { polling: 200 });
  };
  await poll();
  const figures = await compareLongestTask(
    laboratory,
    page,
    "Longest task after a poll of 300 devices",
    poll,
  );
  await phone.close();
  return figures;
}
