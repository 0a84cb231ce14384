import { afterEach, expect, test, vi } from "vitest";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

const mac = "Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko)";

test.each([
  ["the app on an iPad, which calls itself a Mac", "?platform=ios-wkwebview", mac, true],
  ["a browser on an iPhone", "", "Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X)", true],
  ["a browser on a Mac", "", mac, false],
  ["the app on an Android phone", "?platform=android", "Mozilla/5.0 (Linux; Android 14; Pixel 8)", false],
])("whether %s counts as iOS", async (_place, search, userAgent, expected) => {
  vi.stubGlobal("location", { search });
  vi.stubGlobal("navigator", { userAgent });
  const { UserAgent } = await import("./UserAgent");
  expect(UserAgent.isIOS()).toBe(expected);
});
