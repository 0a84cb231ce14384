// A Vite plugin that adds the licences of all bundled packages to the app, for the page that shows them.
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { root } from "./prepare.mjs";

const PLACEHOLDER = /\b__OPEN_SOURCE_LICENSES__\b/;
const LICENSE_FILE = /^(licen[cs]e|notice|copying)/i;
/** Line breaks within a paragraph. They are removed, since phones are narrower than the lines of most licences. */
const LINE_BREAK = /(?<=[^\n])\n[ \t]*(?=\S)/g;

let isBuild = false;

/** @type {import("vite").Plugin} */
export const openSourceLicenses = {
  name: "open-source-licenses",
  configResolved({ command }) {
    isBuild = command === "build";
  },
  // Lists the dependencies from the package files during development, when there is no bundle.
  transform: {
    filter: { code: PLACEHOLDER },
    handler: (code) =>
      isBuild ? undefined : code.replace(PLACEHOLDER, () => describePackages(listDependencies())),
  },
  renderChunk(code, _chunk, _options, { chunks }) {
    if (!PLACEHOLDER.test(code)) return undefined;
    const modules = Object.values(chunks).flatMap(({ moduleIds }) => moduleIds);
    return code.replace(PLACEHOLDER, () => describePackages(modules.flatMap(findPackage)));
  },
};

function describePackages(names) {
  return JSON.stringify([...new Set(names)].sort().map(readLicense));
}

/**
 * Returns the package that contains a module, such as "react-dom" for ".../node_modules/react-dom/client.js". Returns
 * an empty list for the app's own modules.
 */
function findPackage(module) {
  return module.match(/.*\/node_modules\/((?:@[^/]+\/)?[^/]+)\//)?.[1] ?? [];
}

function listDependencies() {
  const manifests = ["orvela_mobile", "ov-components"].map((name) =>
    readManifest(join(root, "packages", name)),
  );
  return manifests.flatMap(({ dependencies }) => Object.keys(dependencies));
}

function readLicense(name) {
  const folder = join(root, "node_modules", name);
  const { version, license } = readManifest(folder);
  const files = readdirSync(folder).filter((file) => LICENSE_FILE.test(file));
  const texts = files.map((file) => readFileSync(join(folder, file), "utf8").replaceAll("\r", "").trim());
  return { name, version, license, text: texts.join("\n\n").replace(LINE_BREAK, " ") };
}

function readManifest(folder) {
  return JSON.parse(readFileSync(join(folder, "package.json"), "utf8"));
}
