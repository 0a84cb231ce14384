import { availableParallelism } from "node:os";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { openSourceLicenses } from "./scripts/open_source_licenses.mjs";
import { findChromium } from "./scripts/prepare.mjs";

process.env.CHROMIUM = findChromium() ?? "";

export default defineConfig({
  resolve: { tsconfigPaths: true },
  plugins: [openSourceLicenses],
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
