// Finds out why the app loads too much JavaScript until it shows the first tiles. `node scripts/start_growth.mjs 185`
// looks for an earlier commit that loads at most 185 kB, compressed. It builds that commit and lists which modules have
// been added or have grown since. `tests/start.test.ts` runs this if its limit is exceeded.
import { execSync } from "node:child_process";
import { mkdtempSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { build } from "vite";
import { root } from "./prepare.mjs";

// Replaces the value "test", which Vitest sets. With that value the build would contain React's development version,
// which is larger.
process.env.NODE_ENV = "production";
const limit = Number(process.argv[2]);
const COMMITS_BACK = [0, 1, 4, 16, 64];

const now = await weighStart(root);
const before = await findLightStart();
const gains = new Map();
for (const [name, { size }] of now.modules) {
  const gain = size - (before?.modules.get(name)?.size ?? 0);
  const cause = findCause(name);
  gains.set(cause, (gains.get(cause) ?? 0) + gain);
}
// The factor that converts the sizes of single modules to their share of the built files. These sizes are measured
// before the code is minified.
const share = now.total / [...now.modules.values()].reduce((sum, { size }) => sum + size, 0);

console.log(
  before ? `Since commit ${before.commit} a start also loads, roughly:` : "The heaviest that a start loads:",
);
for (const [name, gain] of [...gains].sort((a, b) => b[1] - a[1]).slice(0, 10)) {
  if (gain * share < 0.1) break;
  const importer = now.modules.get(name).importers.find((each) => !isNew(each));
  const origin = isNew(name) ? `, with all that it needs, for ${importer}` : "";
  console.log(`${(gain * share).toFixed(1).padStart(6)} kB  ${name}${origin}`);
}
console.log(`
What the first tiles can do without loads with the page that needs it: what a control shows on a page of its own by
\`detailsParts\`, a page by \`makeLoaderComponent\`, anything else by \`import()\` where it is used.`);

function isNew(name) {
  return before !== undefined && !before.modules.has(name);
}

/**
 * Finds out why the given module is loaded. If only new modules import it, returns the one that older code imports.
 * Otherwise returns the given module itself.
 */
function findCause(name, passed = new Set()) {
  const { importers } = now.modules.get(name);
  if (!isNew(name) || importers.some((importer) => !isNew(importer))) return name;
  const next = importers.find((importer) => !passed.has(importer));
  return next ? findCause(next, passed.add(name)) : name;
}

async function findLightStart() {
  for (const count of COMMITS_BACK) {
    const folder = mkdtempSync(join(tmpdir(), "orvela-start-"));
    try {
      const options = { cwd: root, encoding: "utf8", stdio: "pipe" };
      const commit = execSync(`git rev-parse --short HEAD~${count}`, options).trim();
      execSync(`git archive ${commit} | tar -x -C ${folder}`, options);
      symlinkSync(`${root}node_modules`, join(folder, "node_modules"));
      const start = await weighStart(`${folder}/`);
      if (start.total <= limit) return { ...start, commit };
    } catch {
      // Gives up, since the history doesn't go back so far, or the installed packages can't build that commit.
      return undefined;
    } finally {
      rmSync(folder, { recursive: true });
    }
  }
  return undefined;
}

/**
 * Builds the app in `folder`. Returns the compressed size in kB of its entry file and of everything that this file
 * imports statically. `modules` has the size and the importers of each module in these files.
 */
async function weighStart(folder) {
  const toName = (id) => id.replace(folder, "").replace(root, "");
  const weigh = (code) => gzipSync(code ?? "", { level: 9 }).length / 1000;
  const modules = new Map();
  let total = 0;
  const scales = {
    name: "scales",
    enforce: "post",
    generateBundle(_options, bundle) {
      const files = Object.values(bundle).filter(({ isEntry }) => isEntry);
      for (const { imports } of files) {
        for (const name of imports) if (!files.includes(bundle[name])) files.push(bundle[name]);
      }
      const codes = files.flatMap((file) => Object.entries(file.modules));
      const isLoaded = new Set(codes.map(([id]) => id));
      for (const [id, { code }] of codes) {
        const importers =
          this.getModuleInfo(id)?.importers.filter((importer) => isLoaded.has(importer)) ?? [];
        modules.set(toName(id), { size: weigh(code), importers: importers.map(toName) });
      }
      total = files.reduce((sum, { code }) => sum + weigh(code), 0);
    },
  };
  const configFile = `${folder}vite.config.ts`;
  await build({ configFile, logLevel: "silent", plugins: [scales], build: { write: false } });
  return { total, modules };
}
