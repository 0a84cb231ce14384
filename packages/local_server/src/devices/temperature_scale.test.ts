import { expect, test } from "vitest";
import type { Account } from "../account";
import { type Device, type Feature, findFeature } from "./device";
import { homeThermostat } from "./home_thermostat";
import { thermostat } from "./thermostat";

const choose = (device: Device, scale: string) => {
  const setting = device.settings?.find(({ type }) => type === "scale");
  if (setting) setting.value = scale;
};
const tellAll = ({ icon, features, settings, schedule }: Device) =>
  JSON.stringify({ icon, features, settings, schedule });

test.each([thermostat({ id: 1, name: "Office", temperature: 71 }), homeThermostat(2, "Hallway")])(
  "$name: switching to °C converts all temperatures, and switching back to °F restores them",
  (device) => {
    // Changes the scale to °C and back once before the test, since the first change creates the thermostat's
    // schedule.
    choose(device, "c");
    choose(device, "f");
    const before = tellAll(device);

    choose(device, "c");
    expect(findFeature(device, "thermostat")?.fields).toMatchObject({ setpoint_heat: 21, setpoint_cool: 24 });
    const [period] = device.schedule?.days[0].periods ?? [];
    expect(period.value.cool).toBeLessThan(30);
    choose(device, "f");
    expect(tellAll(device)).toBe(before);
  },
);

test("settings and a schedule that a thermostat in °C applies to one in °F are converted to °F", () => {
  const sender = thermostat({ id: 1, name: "Office", temperature: 71 });
  const taker = thermostat({ id: 2, name: "Hall", temperature: 71 });
  choose(sender, "c");
  const pass = (action: string, body: object) => {
    const { fields, actions } = findFeature(sender, "vantor") as Feature;
    const context = { device: sender, fields, body, devices: () => [taker], account: {} as Account };
    actions[`set_group_${action}`].run(context);
  };
  pass("occupancy_setpoints", { setpoints: { preset_heat1: 20, preset_cool1: 25, preset_heat2: null } });
  pass("humidity_alert", { humidity_high_limit: 65, humidity_low_limit: 25 });
  pass("schedule", {
    schedule: { temperature_scale: "c", days: [{ periods: [{ time: 0, value: { heat: 20, cool: 25 } }] }] },
  });
  expect(findFeature(taker, "vantor")?.fields).toMatchObject({
    occupancy_setpoints: { preset_heat1: 68, preset_cool1: 77, preset_heat2: 60 },
    humidity_alert: { high_limit: 65, low_limit: 25 },
  });
  expect(taker.schedule).toMatchObject({
    temperature_scale: "f",
    days: [{ periods: [{ value: { heat: 68, cool: 77 } }] }],
  });
});
