import { http } from "orvela_mobile/http/client";
import { Device } from "orvela_mobile/models/device";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AdvancedInfo } from "./advanced_info";

const item = {
  label: "Signal",
  load_link: { href: "signal" },
  timeout_message: "The device doesn't answer.",
};

let answers: number[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  http.answerDelay = 2;
});
afterEach(() => {
  for (const id of answers) http.clearIntercept(id);
  vi.useRealTimers();
});

test.each([
  ["resolves with the answer", { status: "success", options: { message: "-60 dB" } }, "-60 dB"],
  ["rejects with the server's message", { status: "error", options: { message: "Unplugged" } }, "Unplugged"],
  [
    "rejects with a general message if there is no other",
    { status: "error", options: {} },
    "An error occurred.",
  ],
  ["gives up after a minute", { status: "update", options: {} }, "The device doesn't answer."],
])("a request for a device's technical data %s", async (_outcome, progress, expected) => {
  answers = [
    http.intercept({ method: "POST", url: "signal", reply: '{"result":{"polling_path":"progress"}}' }),
    http.intercept({ url: "progress", reply: JSON.stringify(progress) }),
  ];
  const device = new Device({ features: [{ name: "advanced_info", items: [item] }] }, { parse: true });
  if (!device.hasFeature(AdvancedInfo)) throw new Error("no advanced info");

  const answer = device.makeAdvancedInfoRequest(item).catch((error: Error) => error.message);
  expect(device.get("advancedInfoLoading")).toBe("Signal");
  await vi.advanceTimersByTimeAsync(65_000);
  expect(await answer).toBe(expected);
  expect(device.get("advancedInfoLoading")).toBeUndefined();
});
