// Measures the longest task of the page's main thread during an action. Until a task ends, the page can't react to a
// touch. The result is relative to the longest task of a page that renders 300 plain tiles.
import { compare } from "./compare.mjs";
import { measureProcessorTime } from "./processor_time.mjs";
import { start } from "./start.mjs";

export function compareLongestTask(laboratory, page, figure, action) {
  return compare(async () => ({
    [figure]: [
      (await measureProcessorTime(page, action)).longestTask,
      (await start(laboratory, laboratory.floor)).longestTask,
    ],
  }));
}
