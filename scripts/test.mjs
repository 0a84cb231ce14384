// npm test: types, format and lint, then every test, which builds the app; one word at the end.
import { spawn } from "node:child_process";
import { installChromium, installPackages, root } from "./prepare.mjs";

installPackages();
const env = {
  ...process.env,
  CHROMIUM: installChromium(),
  PATH: `${root}node_modules/.bin:${process.env.PATH}`,
};

/** Runs a command quietly and shows what it said only when it failed. */
function check(name, command) {
  const started = Date.now();
  return new Promise((done) => {
    const run = spawn("sh", ["-c", command], { cwd: root, env });
    const said = [];
    run.stdout.on("data", (data) => said.push(data));
    run.stderr.on("data", (data) => said.push(data));
    run.on("close", (code) => {
      console.log(`${code === 0 ? "✓" : "✗"} ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)`);
      if (code !== 0) process.stdout.write(Buffer.concat(said));
      done(code === 0 ? [] : [name]);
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
if (tests !== 0) failed.push("tests");

console.log(failed.length ? `FAILED: ${failed.join(", ")}` : "PASSED");
process.exit(failed.length ? 1 : 0);
