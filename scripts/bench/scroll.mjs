// Whether a list of 300 tiles follows the finger.
import { takePhone, waitForQuiet } from "../slow_phone.mjs";

/** In ms: two frames of a screen that draws 60 a second. */
const SLOW_FRAME = 34;

export async function measure({ app, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  const { page, close } = await takePhone(credentials);
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await page.waitForTimeout(3000);
  await waitForQuiet();

  await page.evaluate(() => {
    globalThis.frames = [];
    let last = performance.now();
    const note = (now) => {
      globalThis.frames.push(now - last);
      last = now;
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  await page.mouse.move(195, 422);
  for (const direction of [1, -1, 1, -1]) {
    for (const end = Date.now() + 1500; Date.now() < end; ) {
      await page.mouse.wheel(0, 60 * direction);
      await page.waitForTimeout(16);
    }
  }
  const frames = (await page.evaluate(() => globalThis.frames)).slice(2);
  await close();
  const slow = frames.filter((length) => length > SLOW_FRAME).length;
  return [
    {
      figure: "Slow frames while 300 tiles scroll",
      value: (100 * slow) / frames.length,
      unit: " %",
      remark: `${slow} of ${frames.length}`,
      limit: 1,
    },
  ];
}
