// Whether the schedule of a thermostat follows the finger that moves an opening time, on one day or on all.
import { takePhone, waitForQuiet } from "../slow_phone.mjs";
import { measureSlowFrames } from "./slow_frames.mjs";

/** In ms: a shorter touch moves nothing. */
const UNTIL_HELD = 400;

export async function measure({ app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  const { page, devTools, close } = await takePhone(credentials);
  await page.goto(app);
  await page.getByText("Room 1", { exact: true }).tap();
  await page.getByRole("button", { name: "Schedules" }).tap();
  const handles = page.getByRole("slider", { name: /Every day|Monday, Occupied/ });
  await handles.first().waitFor();
  await page.waitForTimeout(3000);
  await waitForQuiet();

  const touch = (type, ...touchPoints) => devTools.send("Input.dispatchTouchEvent", { type, touchPoints });
  const figure = await measureSlowFrames(page, "Slow frames while a schedule is dragged", async () => {
    for (const handle of await handles.all()) {
      const { x, y, width, height } = await handle.boundingBox();
      const place = (distance) => ({ x: x + width / 2 + distance, y: y + height / 2 });
      await touch("touchStart", place(0));
      await page.waitForTimeout(UNTIL_HELD);
      for (const start = Date.now(); Date.now() < start + 3000; ) {
        await touch("touchMove", place(80 * Math.sin((Date.now() - start) / 250)));
        await page.waitForTimeout(16);
      }
      await touch("touchEnd");
    }
  });
  await close();
  return [figure];
}
