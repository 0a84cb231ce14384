// Measures how long the schedule page blocks its main thread while a finger drags the start of a period, on one day
// and on all days.
import { compareLongestTask } from "./longest_task.mjs";

/** How long the finger rests on a handle before it moves, in ms. After a shorter touch, the handle doesn't move. */
const UNTIL_HELD = 400;
/** How long each handle is dragged, in ms. */
const STROKE = 1000;

export async function measure(laboratory) {
  const { app, credentials, takePhone, moveToLargeBuilding } = laboratory;
  moveToLargeBuilding(300);
  const phone = await takePhone(credentials);
  const page = await phone.newPage();
  const devTools = await phone.newCDPSession(page);
  await page.goto(app);
  await page.getByText("Room 1", { exact: true }).tap();
  await page.getByRole("button", { name: "Schedules" }).tap();
  const handles = page.getByRole("slider", { name: /Every day|Monday, Occupied/ });
  await handles.first().waitFor();

  const touch = (type, ...touchPoints) => devTools.send("Input.dispatchTouchEvent", { type, touchPoints });
  const dragHandles = async () => {
    for (const handle of await handles.all()) {
      const { x, y, width, height } = await handle.boundingBox();
      const place = (distance) => ({ x: x + width / 2 + distance, y: y + height / 2 });
      await touch("touchStart", place(0));
      await page.waitForTimeout(UNTIL_HELD);
      for (const start = Date.now(); Date.now() < start + STROKE; ) {
        await touch("touchMove", place(80 * Math.sin((Date.now() - start) / 250)));
        await page.waitForTimeout(16);
      }
      await touch("touchEnd");
    }
  };
  const figures = await compareLongestTask(
    laboratory,
    page,
    "Longest task while a schedule is dragged",
    dragHandles,
  );
  await phone.close();
  return figures;
}
