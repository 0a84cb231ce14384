/**
 * The highest accepted value of each figure that `npm run bench` prints, and its unit. To set new limits, run this
 * command on an idle machine, and add to each figure twice the uncertainty that is printed next to it. The limit for
 * compressed JavaScript also stands in `tests/start.test.ts`.
 *
 * The ratios depend on the processor: the same cold start took 1.75 times as long as the floor on one machine, and 2.1
 * times on another. The limits hold on both. To find out whether a commit has made the app slower, measure it and the
 * commit before it on the same machine.
 */
export const limits = {
  "Compressed JavaScript until the first tiles": [182, " kB"],
  "First tiles after a cold start": [2.3, "× the floor"],
  "First tiles with a warm cache": [2.6, "× the floor"],
  "Longest task of a cold start": [3.2, "× the floor's"],
  "First tiles of 300 devices after a cold start": [2.3, "× the floor"],
  "First tiles of 1,000 devices, against 30": [1.1, "×"],
  "One change among 300 tiles": [1.6, "× the floor"],
  "Longest task while 300 tiles scroll": [0.27, "× drawing the floor"],
  "Longest task while a schedule is dragged": [0.12, "× drawing the floor"],
  "Longest task after a poll of 300 devices": [1, "× drawing the floor"],
  "Memory after 50 visits to a thermostat": [5, " % more"],
  "Listeners left by a thermostat": [0, ""],
  "Memory after 30 visits to a camera": [5, " % more"],
  "Listeners left by a camera": [0, ""],
  "Feeds of a camera opened or stopped too often, or not at all": [0, ""],
  "Memory after 30 visits to an HD camera": [5, " % more"],
  "Listeners left by an HD camera": [0, ""],
  "Feeds of an HD camera opened or stopped too often, or not at all": [0, ""],
};
