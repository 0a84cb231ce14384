import { afterEach, expect, test, vi } from "vitest";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

const windows10 = "Mozilla/5.0 (Windows NT 10.0; WebView/3.0) Edge/18";

test.each([
  ["AndroidPlatform", "?platform=android&reset_password_code=a", "Android"],
  ["IOSPlatform", "?platform=ios-wkwebview", "iPhone"],
  ["IOSPlatform", "?platform=ios-uiwebview", "iPhone"],
  ["Win10Platform", "?platform=android", windows10],
  ["Base", "?platform=Android", "Android"],
  ["Base", "?platform=%61ndroid", "Android"],
  ["Base", "", "Chrome"],
])("%s serves a page launched with %s in %s", async (expected, search, userAgent) => {
  vi.stubGlobal("location", { search, hostname: "" });
  vi.stubGlobal("navigator", { userAgent });
  const { PlatformInterface } = await import("./platform");
  expect(PlatformInterface.constructor.name).toBe(expected);
  expect(globalThis).toHaveProperty("PlatformInterface", PlatformInterface);
});
