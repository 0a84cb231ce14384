import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join, resolve } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";

const KIT = "packages/ov-components/src";
const APP = "packages/orvela_mobile/src";

const KIT_ADVICE = "The UI kit doesn't know the app";
const MODEL_ADVICE = "Models know neither screens nor handlers";
const HANDLER_ADVICE = "Handlers know no pages";
const CYCLE_ADVICE = "This import is part of a cycle";
const GLOBAL_ADVICE = "Use the wrapper";
const TEXTS_ADVICE = "This loads the texts of all pages";
const SIGNED_OUT_ADVICE = "Use openSignedOutPage";
const POLLING_ADVICE = "Use usePollingHold";
const PLACE_ADVICE = "The user may have left the page";
const FIELD_ADVICE = "Write `declare` before this field";

/**
 * Sample files with one line of code and the message that the linter must give. Without a message, the code is
 * allowed.
 */
const samples: [path: string, code: string, advice?: string][] = [
  [`${KIT}/type.ts`, `import type { Device } from "orvela_mobile/models/device";`, KIT_ADVICE],
  [`${KIT}/late.ts`, `export const load = () => import("orvela_mobile/platform");`, KIT_ADVICE],
  [`${KIT}/relative.ts`, `export * from "../../orvela_mobile/src/platform";`, KIT_ADVICE],
  [`${KIT}/ContextWrappers/allowed.ts`, `import "orvela_mobile/platform";`],
  [`${APP}/models/screen.ts`, `import { App } from "orvela_mobile/components/App";`, MODEL_ADVICE],
  [`${APP}/models/handler.ts`, `import "orvela_mobile/flux_like/action_handlers/all";`, MODEL_ADVICE],
  [`${APP}/models/allowed.ts`, `import "orvela_mobile/components/Routing/getTransitionPromise";`],
  [
    `${APP}/flux_like/action_handlers/page.ts`,
    `import { HomePage } from "orvela_mobile/components/Pages/HomePage";`,
    HANDLER_ADVICE,
  ],
  [
    `${APP}/server.ts`,
    `import { startLocalServer } from "local_server/server";`,
    "The local server is a tool",
  ],
  [`${APP}/cycle.ts`, `import "./lateCycle";`, CYCLE_ADVICE],
  [`${APP}/lateCycle.ts`, `export const load = () => import("./cycle");`, CYCLE_ADVICE],
  [`${APP}/texts.ts`, `import { template } from "ov-components/Locales";`, TEXTS_ADVICE],
  [`${APP}/template.ts`, `import { template } from "ov-components/Locales/template";`],
  [`${KIT}/section.ts`, `import "ov-components/Locales/sections/orvela_mobile/UserAgent";`],
  [`${APP}/welcome.ts`, `clearHistoryAndPush("/welcome");`, SIGNED_OUT_ADVICE],
  [`${APP}/polling.ts`, `Dispatch("DISABLE_LOCATION_POLLING");`, POLLING_ADVICE],
  [`${APP}/left.ts`, `async function save() { await send(); history.goBack(); }`, PLACE_ADVICE],
  [
    `${APP}/leftLater.ts`,
    `const save = async () => { await send(); clearHistoryAndPush("/app"); };`,
    PLACE_ADVICE,
  ],
  [`${APP}/stillHere.ts`, `async function save() { await send(); if (isStillHere()) history.goBack(); }`],
  [`${APP}/cancel.ts`, `function Page() { const save = async () => { await send(); }; history.goBack(); }`],
  [`${APP}/leftFirst.ts`, `async function open() { history.push("/app"); await load(); }`],
  [`${APP}/leftByTap.ts`, `async function open() { await load(); show({ onTap() { history.goBack(); } }); }`],
  [`${APP}/fetch.ts`, `fetch("/devices");`, "Do not use the global variable fetch"],
  [`${APP}/window.ts`, `window.fetch("/devices");`, GLOBAL_ADVICE],
  [`${APP}/optional.ts`, `globalThis?.localStorage.clear();`, GLOBAL_ADVICE],
  [`${APP}/renamed.ts`, `const { fetch: load } = window;`, GLOBAL_ADVICE],
  [`${APP}/model.ts`, `class Lamp extends BaseModel<{ id: string }> { color = "white" }`, FIELD_ADVICE],
  [
    `${APP}/mixin.ts`,
    `class Lamp extends editable(BaseModel)<{ id: string }> { color?: string }`,
    FIELD_ADVICE,
  ],
  [`${APP}/inner.ts`, `const Lamp = class extends Device { override readonly id = "1" }`, FIELD_ADVICE],
  [`${APP}/declared.ts`, `class Lamp extends Device { declare color: string; static count = 0 }`],
  [`${APP}/noModel.ts`, `class Queue<Entry extends object> { entries: Entry[] = [] }`],
];

let root: string;
let diagnostics: { message: string; location: { path: string } }[];

beforeAll(() => {
  root = mkdtempSync(join(tmpdir(), "orvela-lint-"));
  for (const part of ["biome.json", "lint"]) cpSync(part, join(root, part), { recursive: true });
  for (const [path, code] of samples) {
    mkdirSync(dirname(join(root, path)), { recursive: true });
    writeFileSync(join(root, path), code);
  }
  const options = ["lint", "--reporter=json", "--max-diagnostics=none", "--diagnostic-level=error"];
  const { stdout } = spawnSync(resolve("node_modules/.bin/biome"), options, { cwd: root, encoding: "utf8" });
  diagnostics = JSON.parse(stdout).diagnostics;
});
afterAll(() => rmSync(root, { recursive: true }));

test.each(samples)("the linter gives the expected message, or none, for %s: %s", (path, _code, advice) => {
  const messages = diagnostics.filter(({ location }) => location.path === path).map(({ message }) => message);
  expect(messages).toEqual(advice ? [expect.stringContaining(advice)] : []);
});
