import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { PlatformInterface } from "orvela_mobile/platform";
import { tap } from "ov-components/testing/tap";
import { UserAgent } from "ov-components/UserAgent";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { saveScreenshotWithPermissionCheck } from "./saveScreenshotWithPermissionCheck";

const toasts: string[] = [];
Dispatch.on("SHOW_TOAST", (message) => toasts.push(message));

beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(PlatformInterface, "isImageSaveSupported").mockReturnValue(true);
});
afterEach(() => vi.restoreAllMocks());

test("the native host's message about a saved picture is shown, and an error if saving fails", async () => {
  const save = vi.spyOn(PlatformInterface, "saveImage");
  save.mockResolvedValueOnce({ hasPermission: true, message: "Saved to Photos" });
  await saveScreenshotWithPermissionCheck("picture");
  save.mockRejectedValueOnce(new Error("The storage is full"));
  await saveScreenshotWithPermissionCheck("picture");
  expect(toasts).toEqual(["Saved to Photos", "An error occurred while saving this screenshot."]);
});

test("without the storage permission, each attempt to save a picture offers to open the settings", async () => {
  vi.spyOn(UserAgent, "isAndroid").mockReturnValue(true);
  vi.spyOn(PlatformInterface, "saveImage").mockResolvedValue({ hasPermission: false, message: "" });
  const openSettings = vi.spyOn(PlatformInterface, "openAppPermissionSettings").mockReturnValue();
  for (const times of [1, 2]) {
    await saveScreenshotWithPermissionCheck("picture");
    await expect.element(page.getByText("Orvela needs storage permission")).toBeVisible();
    await tap(page.getByText("Settings"));
    await expect.poll(() => openSettings.mock.calls.length).toBe(times);
    expect(page.getByText("Orvela needs storage permission").query()).toBeNull();
  }
});
