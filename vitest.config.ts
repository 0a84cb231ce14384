import { availableParallelism } from "node:os";
import { fileURLToPath } from "node:url";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { openSourceLicenses } from "./scripts/open_source_licenses.mjs";
import { findChromium } from "./scripts/prepare.mjs";

process.env.CHROMIUM = findChromium() ?? "";

export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // Without this, `vi.mock` doesn't find the app's files if the project's path contains spaces or umlauts.
    alias: { orvela_mobile: fileURLToPath(new URL("packages/orvela_mobile/src", import.meta.url)) },
  },
  plugins: [openSourceLicenses],
  // Vitest only adds absolute paths to this list. In these, Vite reads a folder's name such as "vantor (1)" as a pattern,
  // and finds no dependencies.
  optimizeDeps: { entries: ["packages/**/*.test.tsx"] },
  test: {
    // Long time-outs, since tests take longer on a busy machine.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 60_000 } },
    // This many tests run in pages, and as many others at the same time. Tests of gestures, and of messages that leave by
    // themselves, fail on a machine that is too busy.
    maxWorkers: Math.ceil(availableParallelism() * 0.6),
    projects: [
      {
        extends: true,
        test: { name: "logic", environment: "node", include: ["packages/**/*.test.ts", "lint/*.test.ts"] },
      },
      {
        extends: true,
        test: {
          name: "components",
          include: ["packages/**/*.test.tsx"],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: process.env.CHROMIUM },
              contextOptions: { hasTouch: true },
            }),
            instances: [{ browser: "chromium", viewport: { width: 390, height: 844 } }],
          },
        },
      },
      {
        extends: true,
        test: {
          name: "journeys",
          globalSetup: "tests/support/buildApp.ts",
          environment: "node",
          include: ["tests/**/*.test.ts"],
        },
      },
    ],
  },
});
