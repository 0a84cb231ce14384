// What a page costs its own thread. Phones have slow processors, and the time that other programs take away from the
// page doesn't count: so a busy machine measures much the same as a quiet one.

/** In ms: from each `performance.mark("begin")` of the page to the next "end", and its longest task while `action` runs. */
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
