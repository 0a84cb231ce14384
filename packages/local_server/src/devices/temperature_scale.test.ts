import { expect, test } from "vitest";
import { type Device, findFeature } from "./device";
import { homeThermostat } from "./home_thermostat";
import { thermostat } from "./thermostat";

const choose = (device: Device, scale: string) => {
  const setting = device.settings?.find(({ type }) => type === "scale");
  if (setting) setting.value = scale;
};
const tellAll = ({ icon, features, settings, schedule }: Device) =>
  JSON.stringify({ icon, features, settings, schedule });

test.each([thermostat({ id: 1, name: "Office", temperature: 71 }), homeThermostat(2, "Hallway")])(
  "$name: in °C all temperatures are others, and back in °F those of before",
  (device) => {
    // Its week begins when it is asked for.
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
