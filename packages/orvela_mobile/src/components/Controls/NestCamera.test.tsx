import { Device } from "orvela_mobile/models/device";
import type { Streamable } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { PlatformInterface } from "orvela_mobile/platform";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { UserAgent } from "ov-components/UserAgent";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { NestCamera } from "./NestCamera";

afterEach(() => vi.restoreAllMocks());

const addresses = { stream_app_url: "partner:1", stream_web_url: "https://partner.example/1" };
const installed = async () => true;
const missing = async () => false;
const broken = () => Promise.reject(new Error("The host is gone."));
const ask = "Please install the Nest application for your platform.";
const none = "The Nest application is not available for your platform.";

test.each([
  ["a browser opens the web site", { isMobile: false, hasApp: broken }, "https://partner.example/1"],
  ["a phone opens the partner's app", { isMobile: true, hasApp: installed }, "partner:1"],
  ["a phone without the app asks the user to install it", { isMobile: true, hasApp: missing }, ask],
  ["a phone also asks for the app if its native host fails", { isMobile: true, hasApp: broken }, ask],
  ["a Windows phone says that there is no app", { isMobile: true, hasApp: broken, isWindows: true }, none],
])("%s", async (_, { isMobile, hasApp, isWindows = false }: Host, outcome) => {
  vi.spyOn(PlatformInterface, "isMobilePlatform").mockReturnValue(isMobile);
  vi.spyOn(PlatformInterface, "hasAppInstalled").mockImplementation(hasApp);
  vi.spyOn(UserAgent, "isWindows").mockReturnValue(isWindows);
  const opened: string[] = [];
  vi.spyOn(HTMLAnchorElement.prototype, "dispatchEvent").mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    return Boolean(opened.push(this.href));
  });

  const feature = { name: "streamable", connected: true, ...addresses };
  const model = new Device({ name: "Yard", type: "any", features: [feature] }, { parse: true });
  draw(
    <NestCamera
      model={model as DeviceWith<typeof Streamable>}
      isDetailed
      showSpinner={() => {}}
      hideSpinner={() => {}}
    />,
  );
  const button = page.getByRole("button", { name: "Show Video" });
  await expect.element(button).toBeEnabled();
  await tap(button);
  if (outcome.includes(" ")) {
    await expect.element(page.getByText(outcome)).toBeVisible();
    await tap(page.getByText("OK"));
  }
  expect(opened).toEqual(outcome.includes(" ") ? [] : [outcome]);
});

interface Host {
  isMobile: boolean;
  hasApp: () => Promise<boolean>;
  isWindows?: boolean;
}
