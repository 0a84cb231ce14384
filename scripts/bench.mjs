// npm run bench: what the built app does on a slow phone, much of it beside the floor: a page of 300 plain tiles,
// the least that the app's stack allows. `npm run bench start scroll` takes only the figures of these files.
import { installChromium, installPackages } from "./prepare.mjs";

installPackages();
installChromium();
const { startLaboratory, waitForQuiet } = await import("./slow_phone.mjs");

// "start" needs the buildings that the account begins with; the others move to larger ones.
const files = ["start", "large_start", "change", "scroll", "drag", "poll", "memory"];
const chosen = process.argv.slice(2);
const unknown = chosen.filter((name) => !files.includes(name));
if (unknown.length > 0) throw new Error(`There are no figures called ${unknown.join(", ")}`);

const laboratory = await startLaboratory();
const rows = [];
let load = 0;
for (const file of files.filter((name) => chosen.length === 0 || chosen.includes(name))) {
  load = Math.max(load, await waitForQuiet());
  const { measure } = await import(`./bench/${file}.mjs`);
  rows.push(...(await measure(laboratory)));
}
await laboratory.close();

const format = (value, unit) => `${Number(value.toFixed(value < 10 ? 2 : 0))}${unit}`;
const lines = rows.map(({ figure, value, unit, limit, remark = "" }) => {
  const isReached = value <= limit;
  if (!isReached) process.exitCode = 1;
  return [figure, format(value, unit), format(limit, unit), isReached ? "reached" : "NOT REACHED", remark];
});
lines.unshift(["Figure", "Measured", "To reach", "", ""]);
const widths = lines[0].map((_, column) => Math.max(...lines.map((line) => line[column].length)));
for (const line of lines)
  console.log(
    line
      .map((cell, column) => cell.padEnd(widths[column]))
      .join("  ")
      .trimEnd(),
  );
if (load > 0.3)
  console.log(`\nOther programs took ${(100 * load).toFixed(0)} % of the machine: times may be too high.`);
process.exit();
