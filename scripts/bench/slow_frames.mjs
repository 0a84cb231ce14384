// How many frames come late while a finger moves something.

/** In ms: two frames of a screen that draws 60 a second. */
const SLOW_FRAME = 34;

export async function measureSlowFrames(page, figure, move) {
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
  await move();
  const frames = (await page.evaluate(() => globalThis.frames)).slice(2);
  const slow = frames.filter((length) => length > SLOW_FRAME).length;
  return {
    figure,
    value: (100 * slow) / frames.length,
    unit: " %",
    remark: `${slow} of ${frames.length}`,
    limit: 1,
  };
}
