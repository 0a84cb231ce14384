import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import { Device } from "orvela_mobile/models/device";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Thermostat } from "./thermostat";

const POST_ANSWER = { method: "POST", url: /^/ };
let answer: number;

function makeThermostat(actions: object = { set_setpoints: { href: "setpoints" } }) {
  const device = new Device(makeRecord(70, actions), { parse: true });
  if (!device.hasFeature(Thermostat)) throw new Error("no thermostat");
  return device;
}

const makeRecord = (setpoint_heat: number, actions: object) => ({
  type: "thermostat",
  features: [{ name: "thermostat", setpoint_heat, setpoint_cool: 75, setpoint_increment: 1, actions }],
  _links: { self: { href: "devices/1" } },
});

beforeEach(() => {
  http.answerDelay = 0;
  answer = http.intercept({ ...POST_ANSWER, reply: '{"result":{}}' });
});
afterEach(() => {
  http.clearIntercept(answer);
  vi.restoreAllMocks();
});

test("a new setpoint is shown at once, and an earlier request doesn't overwrite it", async () => {
  const events: string[] = [];
  Dispatch.on("DEMO_MODE_EVENT", (_device, description) => events.push(description), events);
  const device = makeThermostat();
  const saving = device.setSetpoints({ heat: 72, cool: 75 });
  expect(device.get("setpoint_heat")).toBe(72);
  device.set(device.parse(makeRecord(70, {})));
  await saving;
  expect(device.get("setpoint_heat")).toBe(72);
  expect(events).toEqual(["Heat setpoint set to 72°F"]);
  Dispatch.off(null, null, events);
});

test("the reply to a request from before a change doesn't undo the change", async () => {
  const device = makeThermostat();
  const get = http.intercept({ method: "GET", url: /^/, reply: JSON.stringify(makeRecord(70, {})) });
  http.answerDelay = 50;
  const refresh = device.fetchWithDetails();
  http.answerDelay = 0;
  await device.setSetpoints({ heat: 72 });
  await refresh;
  http.clearIntercept(get);
  expect(device.get("setpoint_heat")).toBe(72);
});

test("of several quick changes, the first is sent and the others are merged into one request", async () => {
  const sent: string[] = [];
  http.clearIntercept(answer);
  answer = http.intercept({
    ...POST_ANSWER,
    reply({ data }) {
      sent.push(String(data));
      return '{"result":{}}';
    },
  });
  const device = makeThermostat();
  const changes = [{ heat: 71 }, { heat: 72 }, { cool: 78 }, { heat: 73 }].map(device.setSetpoints);
  expect(device.attributes).toMatchObject({ setpoint_heat: 73, setpoint_cool: 78 });
  await Promise.all(changes);
  expect(sent).toEqual(['{"heat":71}', '{"heat":73,"cool":78}']);
  expect(device.attributes).toMatchObject({ setpoint_heat: 73, setpoint_cool: 78 });
});

test.each([
  [
    "a change without a setpoint",
    { heat: 0, cool: null },
    undefined,
    "neither a heat setpoint nor a cool setpoint was provided",
  ],
  [
    "a setpoint for a thermostat that accepts none",
    { heat: 72 },
    {},
    "neither a heat action nor a cool action",
  ],
])("%s is rejected and changes nothing", async (_case, setpoints, actions, message) => {
  const device = makeThermostat(actions);
  await expect(device.setSetpoints(setpoints)).rejects.toThrow(message);
  expect(device.get("setpoint_heat")).toBe(70);
});
