import { http } from "orvela_mobile/http/client";
import { Device } from "orvela_mobile/models/device";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Schedule } from "./schedule";

let answers: number[] = [];

const makeRecord = (enabled: boolean) => ({
  type: "thermostat",
  features: [
    {
      name: "schedule",
      enabled,
      collection_url: "schedules",
      actions: { enable_scheduling: { href: "enable" } },
    },
  ],
  _links: { self: { href: "devices/1" } },
});

beforeEach(() => {
  http.answerDelay = 0;
});
afterEach(() => {
  for (const id of answers) http.clearIntercept(id);
});

test.each([
  ["shows a success if the thermostat confirms it", true, "Scheduling enabled."],
  [
    "shows a failure if the thermostat doesn't confirm it",
    false,
    "Scheduling could not be enabled. Please try again later.",
  ],
])("enabling the schedule %s", async (_case, success, message) => {
  answers = [
    http.intercept({ method: "POST", url: "enable", reply: '{"result":{}}' }),
    http.intercept({ method: "GET", url: "devices/1", reply: JSON.stringify(makeRecord(success)) }),
  ];
  const device = new Device(makeRecord(false), { parse: true });
  if (!device.hasFeature(Schedule)) throw new Error("no schedule");
  expect(await device.enableScheduling()).toEqual({ message, success });
});
