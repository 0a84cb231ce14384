// Whether a list of 300 tiles follows the finger.
import { takePhone, waitForQuiet } from "../slow_phone.mjs";
import { measureSlowFrames } from "./slow_frames.mjs";

export async function measure({ app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  const { page, close } = await takePhone(credentials);
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await page.waitForTimeout(3000);
  await waitForQuiet();

  await page.mouse.move(195, 422);
  const figure = await measureSlowFrames(page, "Slow frames while 300 tiles scroll", async () => {
    for (const direction of [1, -1, 1, -1]) {
      for (const end = Date.now() + 1500; Date.now() < end; ) {
        await page.mouse.wheel(0, 60 * direction);
        await page.waitForTimeout(16);
      }
    }
  });
  await close();
  return [figure];
}
