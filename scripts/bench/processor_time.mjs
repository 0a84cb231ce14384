// Measures the processor time of a page's main thread. Unlike the time on the clock, it doesn't include the time in
// which other programs run. The results are therefore nearly the same on a busy machine.

/**
 * Runs `action` and returns processor times of the page in ms. `times` has the time from each
 * `performance.mark("begin")` to the "end" mark that follows. `longestTask` is the time of the longest task.
 */
export async function measureProcessorTime(page, action) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: ["blink.user_timing", "toplevel", "__metadata"] });
  await action();
  const { traceEvents } = JSON.parse(await browser.stopTracing());

  const mainThreads = traceEvents.filter(({ args }) => args?.name === "CrRendererMain").map(({ tid }) => tid);
  const events = traceEvents.filter(({ tid }) => mainThreads.includes(tid));
  const marks = events.filter(({ name, tts }) => tts && (name === "begin" || name === "end"));
  marks.sort((a, b) => a.ts - b.ts);
  const ends = marks.filter(({ name }, position) => name === "end" && marks[position - 1]?.name === "begin");
  const times = ends.map((end) => (end.tts - marks[marks.indexOf(end) - 1].tts) / 1000);
  const tasks = events.filter(({ name }) => name.endsWith("RunTask"));
  return { times, longestTask: Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000 };
}
