// npm test: types, format and lint, then every test, which builds the app; one word at the end.
import { spawn } from "node:child_process";
import { installChromium, installPackages, root } from "./prepare.mjs";

installPackages();
installChromium();
const env = { ...process.env, PATH: `${root}node_modules/.bin:${process.env.PATH}` };

/** Runs a command quietly. Gives its name and what it said when it failed. */
function check(name, command) {
  const started = Date.now();
  return new Promise((done) => {
    const run = spawn("sh", ["-c", command], { cwd: root, env });
    const said = [];
    run.stdout.on("data", (data) => said.push(data));
    run.stderr.on("data", (data) => said.push(data));
    run.on("close", (code) => {
      console.log(`${code === 0 ? "✓" : "✗"} ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)`);
      done(code === 0 ? [] : [{ name, complaint: Buffer.concat(said) }]);
    });
  });
}

const failed = (
  await Promise.all([
    check("types", "tsc"),
    check("format and lint", "biome check --error-on-warnings --max-diagnostics=100"),
  ])
).flat();

const tests = await new Promise((done) => {
  spawn("vitest", ["run"], { cwd: root, env, stdio: "inherit" }).on("close", done);
});
// Below the tests, where nobody has to look for it.
for (const { complaint } of failed) process.stdout.write(complaint);
if (tests !== 0) failed.push({ name: "tests" });

console.log(failed.length ? `FAILED: ${failed.map(({ name }) => name).join(", ")}` : "PASSED");
process.exit(failed.length ? 1 : 0);
