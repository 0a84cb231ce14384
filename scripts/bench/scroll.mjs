// Measures how long a list of 300 tiles blocks the page's main thread while it scrolls.
import { compareLongestTask } from "./longest_task.mjs";

/** How long the list scrolls in each direction, in ms. */
const STROKE = 1000;

export async function measure(laboratory) {
  const { app, credentials, takePhone, moveToLargeBuilding } = laboratory;
  moveToLargeBuilding(300);
  const phone = await takePhone(credentials);
  const page = await phone.newPage();
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await page.mouse.move(195, 422);

  const figures = await compareLongestTask(
    laboratory,
    page,
    "Longest task while 300 tiles scroll",
    async () => {
      for (const direction of [1, -1]) {
        for (const end = Date.now() + STROKE; Date.now() < end; ) {
          await page.mouse.wheel(0, 60 * direction);
          await page.waitForTimeout(16);
        }
      }
    },
  );
  await phone.close();
  return figures;
}
