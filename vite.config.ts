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
 * Changes the tags that load scripts and styles. It removes the attribute `crossorigin`, because browsers refuse such
 * files if the page itself is loaded from a file, as on phones. And it loads the app's first script with a plain tag.
 * The browser then starts the download at once, not only after it has run the script loader.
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

/**
 * Keeps Vite from converting the code to ES2020 before Babel converts it for old web views. Converting the code twice
 * would make the result larger.
 */
const loweredOnce: Plugin = {
  name: "lowered-once",
  config({ build }) {
    if (build) build.target = "esnext";
  },
};

/**
 * Puts parentheses around the function that contains all code of a file. Browsers usually parse a function twice: once
 * roughly, and completely when it is called. A function in parentheses is parsed completely at once. That is faster
 * here, because this function is called as soon as the file has loaded.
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

/**
 * Leaves out the code of other editions and brands. It replaces calls such as `Environment.isCommercial()` with `true`
 * or `false`, and the minifier then removes the code that can't run.
 */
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
  // Removes pictures and videos that only the removed code uses. Vite would still add them to the build.
  generateBundle(_options, bundle) {
    const files = Object.values(bundle);
    const isNamed = (name: string) => files.some((file) => file.type === "chunk" && file.code.includes(name));
    for (const { fileName } of files) {
      if (/\.(mp4|png|svg)$/.test(fileName) && !isNamed(basename(fileName))) delete bundle[fileName];
    }
  },
};

/** Adds the commit and its time to the app's version. Without git, `version.ts` uses zeros. */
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
  // Phones load the app from a file, where browsers refuse ES modules. The build therefore writes classic scripts only.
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
    // Vite warns about files that are larger than this, in kB. `tests/start.test.ts` limits what the app loads at its
    // start.
    chunkSizeWarningLimit: 600,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        codeSplitting: {
          // Puts the pages that users often open first, and the controls of the tiles, into one file each, together with
          // the code that they need. They would otherwise consist of up to 40 small files, which take long to load on a
          // slow line.
          groups: [
            // Has the highest priority, so that the other groups don't take code that the start of the app needs.
            { name: "start", tags: ["$initial"], priority: 2 },
            { name: "WelcomePage", test: /[\\/](Welcome|(Create|Validate)PinEntry)Page/ },
            { name: "lateControls", test: /[\\/]lateControls/, priority: 1 },
            { name: "DeviceDetailsPage", test: /[\\/]((Vantor)?Device|Thermostat)DetailsPage/ },
          ],
        },
      },
    },
    minify: "terser",
    // Turns off Vite's default `safari10`, which makes the code larger for a version that the app doesn't support.
    // `wrap_func_args` puts parentheses around the function that each file passes to `System.register`. The plugin
    // `withoutSecondReading` needs them to find the function inside.
    terserOptions: { safari10: false, format: { wrap_func_args: true } },
  },
});
