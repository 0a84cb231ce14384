// npm test: checks types, format and lint, then runs all tests, which also build the app. The last line says PASSED
// or FAILED.
import { spawn } from "node:child_process";
import { installChromium, installPackages, root } from "./prepare.mjs";

installPackages();
installChromium();
const env = { ...process.env, PATH: `${root}node_modules/.bin:${process.env.PATH}` };

/** Runs a command without showing its output. If the command fails, resolves with the command's name and output. */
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
// Printed after the output of the tests, so that it isn't overlooked.
for (const { complaint } of failed) process.stdout.write(complaint);
if (tests !== 0) failed.push({ name: "tests" });

console.log(failed.length ? `FAILED: ${failed.map(({ name }) => name).join(", ")}` : "PASSED");
process.exit(failed.length ? 1 : 0);
