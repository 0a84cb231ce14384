// How long the app leaves a finger without an answer, measured in how long it takes to draw 300 plain tiles.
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
