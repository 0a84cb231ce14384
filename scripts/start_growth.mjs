// node scripts/start_growth.mjs 185: what has made a start heavier than so many kB, compressed. The history is the
// record: the latest commit whose start was light enough is built again and compared.
import { execSync } from "node:child_process";
import { mkdtempSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { build } from "vite";
import { root } from "./prepare.mjs";

// Under a test it would build React as developers use it.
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
// Weighed alone and before they are minified, modules are heavier than in the file.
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

/** A new module is there because of the one that an older module asks for. */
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
      // No such commit, or none that today's packages can build.
      return undefined;
    } finally {
      rmSync(folder, { recursive: true });
    }
  }
  return undefined;
}

/** In kB: the whole, and each module with those that ask for it. */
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
