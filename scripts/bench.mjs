// npm run bench: figures of the built app on a slow phone, in ms; `npm run bench poll` takes that one alone.
import { readdirSync } from "node:fs";
import { installChromium, installPackages, root } from "./prepare.mjs";

installPackages();
installChromium();
const { startSlowPhone } = await import("./slow_phone.mjs");

const chosen = process.argv.slice(2);
const names = readdirSync(`${root}scripts/bench`).map((file) => file.replace(".mjs", ""));
const phone = await startSlowPhone();
for (const name of names.filter((each) => chosen.length === 0 || chosen.includes(each))) {
  const { title, limit, measure } = await import(`./bench/${name}.mjs`);
  const value = await measure(phone);
  if (value > limit) process.exitCode = 1;
  console.log(`${value > limit ? "✗" : "✓"} ${title}: ${value.toFixed(0)} ms (limit ${limit})`);
}
await phone.close();
