import { execSync } from "node:child_process";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";

const chromium = process.env.CHROMIUM ?? execSync("command -v chromium", { encoding: "utf8" }).trim();

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    projects: [
      {
        extends: true,
        test: { name: "logic", environment: "node", include: ["packages/**/*.test.ts"] },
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
              // A sideways swipe would take the browser back to the page before the tests.
              launchOptions: { executablePath: chromium, args: ["--overscroll-history-navigation=0"] },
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
          testTimeout: 30_000,
        },
      },
    ],
  },
});
