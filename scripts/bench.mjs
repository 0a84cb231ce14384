// npm run bench: measures how fast the built app starts and reacts, and whether it leaks memory. Most results are
// compared with the "floor": a page that renders 300 plain tiles with React and does nothing else. The exit code is 1
// if a result exceeds its limit. `npm run bench start scroll` runs only `bench/start.mjs` and `bench/scroll.mjs`.
import { installChromium, installPackages } from "./prepare.mjs";

installPackages();
installChromium();
const { startLaboratory } = await import("./bench/laboratory.mjs");
const { limits } = await import("./bench/limits.mjs");

const files = ["start", "large_start", "change", "scroll", "drag", "poll", "memory"];
const chosen = process.argv.slice(2);
const unknown = chosen.filter((name) => !files.includes(name));
if (unknown.length > 0) throw new Error(`There are no figures called ${unknown.join(", ")}`);

const laboratory = await startLaboratory();
const lines = [["Figure", "Measured", "To reach", "", ""]];
for (const file of files.filter((name) => chosen.length === 0 || chosen.includes(name))) {
  const { measure } = await import(`./bench/${file}.mjs`);
  for (const [figure, { value, remark = "" }] of Object.entries(await measure(laboratory))) {
    const [limit, unit] = limits[figure];
    const isReached = value <= limit;
    if (!isReached) process.exitCode = 1;
    lines.push([
      figure,
      format(value, unit),
      format(limit, unit),
      isReached ? "reached" : "NOT REACHED",
      remark,
    ]);
  }
}
await laboratory.close();

const widths = lines[0].map((_, column) => Math.max(...lines.map((line) => line[column].length)));
for (const line of lines)
  console.log(
    line
      .map((cell, column) => cell.padEnd(widths[column]))
      .join("  ")
      .trimEnd(),
  );
process.exit();

function format(value, unit) {
  return `${Number(value.toFixed(value < 10 ? 2 : 1))}${unit}`;
}
