import { execSync } from "node:child_process";
import { basename } from "node:path";
import { fileURLToPath } from "node:url";
import legacy from "@vitejs/plugin-legacy";
import { defineConfig, type Plugin } from "vite";
import { buildSettings } from "./packages/orvela_mobile/src/build_settings.ts";
import { Environment } from "./packages/orvela_mobile/src/environment.ts";
import { openSourceLicenses } from "./scripts/open_source_licenses.mjs";

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/**
 * A page loaded from `file:` refuses scripts and styles that ask for CORS. And a browser that finds the address of
 * the code in a plain tag fetches it at once, not only after the loader has run.
 */
const plainTags: Plugin = {
  name: "plain-tags",
  enforce: "post",
  transformIndexHtml: {
    order: "post",
    handler: (html) =>
      html
        .replaceAll(" crossorigin", "")
        .replace(
          /<script id="vite-legacy-entry" data-src="(.+?)">.*?<\/script>/,
          '<script src="$1"></script>',
        ),
  },
};

/** Babel writes the code for old web views. The legacy plugin has it lowered to ES2020 before that, which makes it heavier. */
const loweredOnce: Plugin = {
  name: "lowered-once",
  config({ build }) {
    if (build) build.target = "esnext";
  },
};

/**
 * Browsers skim a function first and read it once more when it is called, unless it stands in parentheses: the one
 * around a whole file is called at once. The functions inside are better skimmed, since a start runs few of them.
 */
const withoutSecondReading: Plugin = {
  name: "without-second-reading",
  enforce: "post",
  generateBundle(_options, bundle) {
    for (const file of Object.values(bundle)) {
      if (file.type === "chunk")
        file.code = file.code.replace(/execute:(function\(\)\{.*\})(\}\}\)\);?\s*)$/s, "execute:($1)$2");
    }
  },
};

/** A build has one edition and one brand. Where the code asks for them stands the answer, and what only others show is left out. */
const withoutOtherEditions: Plugin = {
  name: "without-other-editions",
  apply: "build",
  configResolved({ env }) {
    buildSettings.edition = env.VITE_EDITION ?? buildSettings.edition;
  },
  transform: {
    filter: { code: "Environment.is" },
    handler: (code) =>
      code.replace(/\bEnvironment\.(is(?:Marlek|Quorv)?Commercial)\(\)/g, (_, name: "isCommercial") =>
        String(Environment[name]()),
      ),
  },
  // Pictures and clips are there as soon as a module names them, also one that is left out.
  generateBundle(_options, bundle) {
    const files = Object.values(bundle);
    const isNamed = (name: string) => files.some((file) => file.type === "chunk" && file.code.includes(name));
    for (const { fileName } of files) {
      if (/\.(mp4|png|svg)$/.test(fileName) && !isNamed(basename(fileName))) delete bundle[fileName];
    }
  },
};

/** Stamps the build with its commit; a source tree without git keeps the zeros of `version`. */
function stampVersion(): void {
  try {
    const command = "git log -1 --abbrev=8 --date=format:%y%m%d%H%M --format=%h,%cd";
    const [revision, committedAt] = execSync(command, { encoding: "utf8", stdio: "pipe" }).trim().split(",");
    process.env.VITE_REVISION = revision;
    process.env.VITE_BUILT_AT = committedAt;
  } catch {}
}
stampVersion();

export default defineConfig({
  root: at("packages/orvela_mobile"),
  base: "./",
  resolve: { tsconfigPaths: true },
  // Phones load the page from `file:`, where module scripts don't run: classic scripts only.
  plugins: [
    legacy({
      renderModernChunks: false,
      targets: ["chrome >= 87", "safari >= 14.1"],
      polyfills: false,
      externalSystemJS: true,
      additionalLegacyPolyfills: [at("packages/orvela_mobile/src/start/loadScripts.ts")],
    }),
    loweredOnce,
    openSourceLicenses,
    plainTags,
    withoutOtherEditions,
    withoutSecondReading,
  ],
  build: {
    outDir: at("dist"),
    emptyOutDir: true,
    modulePreload: { polyfill: false },
    // What a start may load is up to `tests/start.test.ts`.
    chunkSizeWarningLimit: 600,
    rolldownOptions: { checks: { pluginTimings: false } },
    minify: "terser",
    terserOptions: { format: { wrap_func_args: true } },
  },
});
